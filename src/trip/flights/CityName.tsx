import { CustomText } from '../../ui/CustomText';

/** In capitals on one line. Only a long name gives way, so that a short one beside it stays whole. */
export const CityName = ({ name }: { name: string }) => (
  <CustomText
    label={name.toUpperCase()}
    fontSize={11}
    numberOfLines={1}
    style={{ flexShrink: name.length > 10 ? 1 : 0 }}
  />
);
