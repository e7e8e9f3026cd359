import { toast } from "#kit/notices/toast.ts";

for (const banner of document.querySelectorAll<HTMLElement>(".sub-banner"))
  banner.querySelector("button")!.addEventListener("click", () => {
    banner.hidden = true;
    try {
      localStorage.setItem("zerun_subbanner_off", "1");
    } catch {
      toast("This phone has no room left: the line will be back next time.");
    }
  });
