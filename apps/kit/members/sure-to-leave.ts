import { sure } from "#kit/notices/dialog.tsx";

/** A record that stands on this phone alone has no other door. */
export const sureToLeave = () =>
  sure("Sign out on this phone?", {
    yes: "Sign out",
    more: "Your record stays here, and only your passphrase opens it again. Nobody can reset it.",
  });
