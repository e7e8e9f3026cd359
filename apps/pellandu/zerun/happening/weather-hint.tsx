import { ago } from "#kit/notices/ago.ts";
import { useWorld } from "../known/known.ts";

export function WeatherHint() {
  const at = useWorld(({ weather }) => weather?.at.cities);
  return (
    <p className="atlas-note">
      Happening at this moment{at && `, read ${ago(Date.parse(at))}`}. {WEATHER_SOURCE}
    </p>
  );
}
const WEATHER_SOURCE = "Open-Meteo.com.";
