/** What is chosen in the calendar: local dates at midnight */
export type DateSelection = { startDate: Date; endDate?: Date | null };
