import { ago } from "#kit/notices/ago.ts";
import { useWorld } from "../known/known.ts";

/** Of which time the weather is: gusts and rain are forecasts, and who is Dark sees what was read before. */
export function WeatherHint() {
  const at = useWorld(({ weather }) => weather?.at.cities);
  return at ? (
    <p className="atlas-note">
      Read {ago(Date.parse(at))}: heat and air of that moment, gusts and rain of three days from then. Open-Meteo.com.
    </p>
  ) : null;
}
