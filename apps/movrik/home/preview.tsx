import { useEffect, useState } from "react";
import { Icon } from "#kit/icons/icon.tsx";
import { ago } from "#kit/notices/ago.ts";
import { modal } from "#kit/notices/dialog.tsx";
import { fmt } from "../film/fmt.ts";
import { mediaAddress } from "../library/addresses.ts";
import type { MovrikMedia } from "../library/records.ts";

interface Ways {
  remove: () => void;
  rename: () => void;
  save: () => void;
  edit: () => void;
}

/** A library item, played. However its dialog goes, the sound goes with it. */
export function preview(item: MovrikMedia, { remove, rename, save, edit }: Ways): void {
  modal(item.name, <Shown item={item} />, [
    { label: "Delete", danger: true, action: remove },
    { label: "Rename", action: rename },
    {
      label: "Save a copy…",
      action: () => {
        save();
        return false;
      },
    },
    { label: "Close" },
    { label: "Edit in a new project", primary: true, action: edit },
  ]);
}

export const megabytes = (bytes: number): string => (bytes / 1024 / 1024).toFixed(1);

function Shown({ item }: { item: MovrikMedia }) {
  const { id, name, kind, w, h, duration, size, created } = item;
  const [address, setAddress] = useState<string | null>();
  useEffect(() => {
    void mediaAddress(id).then(setAddress);
  }, [id]);
  const facts = [
    kind.toUpperCase(),
    w ? `${w}×${h}` : "",
    duration ? fmt(duration) : "",
    `${megabytes(size)} MB`,
    ago(created).toUpperCase(),
  ];
  return (
    <div className="movrik-preview">
      {address === null && <p className="soft">This file is not on the device any more.</p>}
      {address && kind === "image" && <img src={address} alt={name} />}
      {/* biome-ignore lint/a11y/useMediaCaption: a person's own film has none */}
      {address && kind === "video" && <video src={address} controls autoPlay playsInline />}
      {address && kind === "audio" && (
        <>
          <Icon name="music" size={48} />
          {/* biome-ignore lint/a11y/useMediaCaption: a person's own sound has none */}
          <audio src={address} controls autoPlay />
        </>
      )}
      <p className="label">{facts.filter(Boolean).join(" · ")}</p>
    </div>
  );
}
