/*
 * Shows the insurance list in two gallery samples, with two passengers and with none. Both are
 * bound to the store's contact form.
 */
import { useActions, useSlices } from '../../store/useStore';
import { Sample } from '../../ui/gallery/Sample';
import { InsuranceOfferList } from './InsuranceOfferList';

/**
 * Used only for the field labels; what is typed goes to the contact person.
 */
const passengerList = [
  { givenName: 'AMINA', surname: 'MAALOUF' },
  { givenName: 'KARIM', surname: 'MAALOUF' },
];

/** Insurance for the contact step */
export function InsuranceOffersPage() {
  const { contact } = useSlices(({ passenger }) => ({ contact: passenger.contactPersonValidationForm }));
  const { passValueChanged } = useActions();
  const shared = { validationModel: contact, passValueChanged };
  return (
    <>
      <Sample name="InsuranceOfferList">
        <InsuranceOfferList {...shared} passengerList={passengerList} />
      </Sample>
      <Sample name="InsuranceOfferList without passengers">
        <InsuranceOfferList {...shared} passengerList={[]} />
      </Sample>
    </>
  );
}
