/*
 * Draws two sample offers below a caption, each in a card of its own. All cards get the same
 * contact form and action, while each keeps its own tick.
 */
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { flexHelper } from '../../ui/styleUtils';
import { type InsuranceOffer, InsuranceOfferCard } from './InsuranceOfferCard';

/**
 * A function, so that translate runs when a list mounts and not on import.
 */
const sampleOffers = (): InsuranceOffer[] => [
  {
    title: translate('contact_insurance_basic'),
    value: '45 TND',
    features: [
      { description: translate('contact_insurance_medical') },
      { description: translate('contact_insurance_baggage') },
    ],
  },
  {
    title: translate('contact_insurance_extended'),
    value: '1,150 TND',
    features: [
      { description: translate('contact_insurance_medical') },
      { description: translate('contact_insurance_baggage') },
      { description: translate('contact_insurance_cancellation') },
      { description: translate('contact_insurance_delay') },
    ],
  },
];

/**
 * Taken from the card's own props, so a prop added there is asked for here too.
 */
type Props = Omit<ComponentProps<typeof InsuranceOfferCard>, 'insurance'>;

/** Samples of insurance offers for the contact step. No screen shows them yet. */
export function InsuranceOfferList(props: Props) {
  // Given the function itself, React keeps the first result: the offers stay the same array
  // through later renders.
  const [offers] = useState(sampleOffers);
  return (
    <View style={{ gap: sizes.ns_8 }}>
      <CustomText label={translate('contact_insurance_label')} fontWeight="bold" style={flexHelper.mainRedText} />
      {offers.map((insurance) => (
        <InsuranceOfferCard key={insurance.title} {...props} insurance={insurance} />
      ))}
    </View>
  );
}
