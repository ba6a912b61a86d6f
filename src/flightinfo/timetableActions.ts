export type TimetablePayloads = Record<never, never>;
