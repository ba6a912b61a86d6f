export type PassengerCounts = { adultCount: number; childCount: number; infantCount: number };

export type PassengerKind = 'adult' | 'child' | 'infant';
