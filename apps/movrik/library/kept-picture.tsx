import { type ReactNode, useEffect, useRef, useState } from "react";
import { usePicture } from "#kit/pictures/use-picture.ts";

/** A stored picture that is read when it comes near the view: a library may have five hundred. */
export function KeptPicture({ name, children }: { name: string | null | undefined; children: ReactNode }) {
  const place = useRef<HTMLSpanElement>(null);
  const [isNear, setNear] = useState(false);
  useEffect(() => {
    const watch = new IntersectionObserver(([entry]) => entry!.isIntersecting && setNear(true), {
      rootMargin: "400px",
    });
    watch.observe(place.current!);
    return () => watch.disconnect();
  }, []);
  const address = usePicture((isNear && name) || undefined);
  return (
    <span ref={place} className="kept-picture">
      {address ? <img src={address} alt="" draggable={false} /> : !name && children}
    </span>
  );
}
