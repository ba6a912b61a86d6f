export type ApisPayloads = Record<never, never>;
