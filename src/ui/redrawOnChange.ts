import equal from 'fast-deep-equal';
import { type FunctionComponent, memo } from 'react';

/** Draws the component again only when an input differs in value. A newly made function counts as different. */
export const redrawOnChange = <P extends object>(component: FunctionComponent<P>) => memo(component, equal);
