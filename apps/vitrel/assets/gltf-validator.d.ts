declare module "gltf-validator" {
  export function validateBytes(
    file: Uint8Array,
    options?: { ignoredIssues?: readonly string[] },
  ): Promise<{ issues: { messages: unknown[] } }>;
}
