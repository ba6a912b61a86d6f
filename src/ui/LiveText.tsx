import { useEffect, useRef } from 'react';
import { sayChange } from '../platform/say';
import { CustomText, type CustomTextProps } from './CustomText';

/** Has an iPhone say a text when it changes. What shows the text has to be a live region for all others. */
export function useSaidChange(text: string): void {
  const said = useRef(text);
  useEffect(() => {
    if (said.current !== text) sayChange(text);
    said.current = text;
  }, [text]);
}

/** A text that screen readers say when it changes, wherever they are. */
export function LiveText({ label = '', ...rest }: CustomTextProps) {
  useSaidChange(`${label}`);
  return <CustomText label={label} accessibilityLiveRegion="polite" {...rest} />;
}
