interface Props {
  series: readonly (readonly [x: number, y: number])[];
  width?: number;
  height?: number;
  color?: string;
}

/** A measure over the years, as small as a word. */
export function Line({ series, width = 230, height = 34, color = "var(--gold)" }: Props) {
  if (series.length < 2) return null;
  const [xs, ys] = [series.map(([x]) => x), series.map(([, y]) => y)];
  const scale = (value: number, all: readonly number[], from: number, to: number) => {
    const [least, most] = [Math.min(...all), Math.max(...all)];
    return (from + ((value - least) / (most - least || 1)) * (to - from)).toFixed(1);
  };
  const points = series.map(([x, y]) => `${scale(x, xs, 2, width - 2)},${scale(y, ys, height - 2, 2)}`).join(" ");
  return (
    <svg viewBox={`0 0 ${width} ${height}`} preserveAspectRatio="none" className="atlas-line" aria-hidden="true">
      <polyline points={points} fill="none" stroke={color} strokeWidth="1.5" vectorEffect="non-scaling-stroke" />
    </svg>
  );
}
