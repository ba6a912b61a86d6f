import { useEffect } from 'react';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { MemberFormScreen } from './MemberFormScreen';

/** What the airline knows of the member, to be put right */
export function MyInformationScreen({ navigation }: { navigation: Navigation }) {
  const form = useSlices(({ loyalty }) => loyalty.personalInfoValidationModel);
  const { lyMemberInfoChanged, lyUpdateMemberInfo, lyVerifyPersonalInfoValidationModel } = useActions();
  // A message can lead away from here as well. The next save would send a PIN that nobody sees.
  useEffect(
    () => () => {
      lyMemberInfoChanged('', 'newPassword');
      lyMemberInfoChanged('', 'reTypePassword');
    },
    [lyMemberInfoChanged],
  );
  const back = () => {
    lyVerifyPersonalInfoValidationModel();
    navigation.goBack();
  };
  return (
    <MemberFormScreen
      loyaltyMemberScreen
      title={translate('header_loyalty_personal_information')}
      onBack={back}
      navigation={navigation}
      personalInfoValidationModel={form}
      memberFormValueChanged={lyMemberInfoChanged}
      label={translate('loyalty_personal_information_footer_text')}
      onSubmit={() => lyUpdateMemberInfo(navigation)}
    />
  );
}
