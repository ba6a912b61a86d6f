import { useEffect, useRef } from 'react';
import { sayChange } from '../platform/say';
import { CustomText, type CustomTextProps } from './CustomText';

/** A text that screen readers say when it changes, wherever they are. */
export function LiveText({ label = '', ...rest }: CustomTextProps) {
  const said = useRef(label);
  useEffect(() => {
    if (said.current !== label) sayChange(`${label}`);
    said.current = label;
  }, [label]);
  return <CustomText label={label} accessibilityLiveRegion="polite" {...rest} />;
}
