import { createContext } from 'react';

/** False for all that belongs to a flow beneath another one. Overlays lie above every screen, and would stay. */
export const FlowShows = createContext(true);
