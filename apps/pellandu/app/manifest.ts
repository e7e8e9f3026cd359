const icon = (file: string, size: number, purpose = "any") => ({
  src: `/apps/pellandu/app/${file}.png`,
  sizes: `${size}x${size}`,
  type: "image/png",
  purpose,
});

export const MANIFEST = {
  name: "The Osmera Pellandu",
  short_name: "Osmera Pellandu",
  description:
    "The record of the diaspora — newspaper, exhibits, repository, university, and tribes. One home. Every rung.",
  start_url: "./index.html",
  scope: "./",
  display: "standalone",
  orientation: "portrait",
  background_color: "#151310",
  theme_color: "#151310",
  icons: [icon("icon-192", 192), icon("icon-512", 512), icon("icon-512-maskable", 512, "maskable")],
};
