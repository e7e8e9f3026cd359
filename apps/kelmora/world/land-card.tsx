import type { ReactNode, Ref } from "react";
import "./land-card.css";

interface Props {
  color?: string;
  label: ReactNode;
  name: string;
  onClick: () => void;
  ref?: Ref<HTMLButtonElement>;
  children: ReactNode;
}

/** A land, a guild or a tribe in a list. */
export const LandCard = ({ color, label, name, onClick, ref, children }: Props) => (
  <button ref={ref} type="button" className="land-card card" style={{ "--own": color }} onClick={onClick}>
    <span className="label">{label}</span>
    <b>{name}</b>
    {children}
  </button>
);
