import { useId } from "react";
import { finish, takeBack } from "../work/work.ts";

interface Props {
  label: string;
  least: number;
  most: number;
  value: number;
  step?: number;
  unit?: string;
  /** While the finger moves. */
  onMove: (value: number) => void;
}

/** A value that is set by feel: the film shows it while the finger moves, and the whole movement is one step. */
export function Slider({ label, least, most, value, step = 1, unit = "", onMove }: Props) {
  const id = useId();
  return (
    <p className="slider">
      <label htmlFor={id}>{label}</label>
      <output>
        {Math.round(value * 100) / 100}
        {unit}
      </output>
      <input
        id={id}
        type="range"
        min={least}
        max={most}
        step={step}
        value={value}
        onChange={({ target }) => onMove(target.valueAsNumber)}
        onPointerUp={finish}
        // The sheet was meant: a slider takes the value under the finger before anybody knows where it goes.
        onPointerCancel={takeBack}
        onKeyUp={finish}
        onBlur={finish}
      />
    </p>
  );
}
