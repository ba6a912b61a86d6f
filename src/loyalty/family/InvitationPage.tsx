import { StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { useActions, useSlices } from '../../store/useStore';
import type { TextKey } from '../../texts/enTranslations';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { DropdownMenu } from '../../ui/fields/DropdownMenu';
import { FormScroll } from '../../ui/fields/FormScroll';
import { ValidatedTextInput } from '../../ui/fields/ValidatedTextInput';
import { GradientButton } from '../../ui/GradientButton';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper, whiteCard } from '../../ui/styleUtils';

/** Invites a relative who is a member, with a document that proves it. */
export function InvitationPage({ navigation }: { navigation: Navigation }) {
  const form = useSlices(({ loyalty }) => loyalty.familyInviteValidationModel);
  const { lyFamilyInviteValueChanged } = useActions();
  const text = (name: 'membershipId' | 'givenName' | 'surname', label: TextKey, inputType: string) => (
    <ValidatedTextInput
      model={form[name]}
      inputType={inputType}
      autoCapitalize="characters"
      keyboardType={inputType === 'onlyNumber' ? 'number-pad' : 'default'}
      returnKeyType="done"
      textLabel={translate(label)}
      placeholderText={translate('loyalty_placeholder_enter')}
      onValueChanged={(value, editType) => lyFamilyInviteValueChanged(value, name, editType)}
    />
  );
  return (
    <FormScroll contentContainerStyle={styles.content}>
      <CustomText label={translate('rm_add_relation')} fontWeight="bold" accessibilityRole="header" />
      <View style={styles.card}>
        <RelationshipTypeField />
        {text('membershipId', 'rm_invite_member_id', 'onlyNumber')}
        {text('givenName', 'rm_invite_name', 'engAndSpace')}
        {text('surname', 'rm_invite_surname', 'engAndSpace')}
        <DocumentButtons navigation={navigation} />
        <AttachedDocument />
      </View>
      <SubmitButton />
    </FormScroll>
  );
}

/** With a single type there's nothing to choose. */
function RelationshipTypeField() {
  const { model, types } = useSlices(({ loyalty }) => ({
    model: loyalty.familyInviteValidationModel.relationshipType,
    types: loyalty.relationshipTypeList ?? [],
  }));
  const { lyFamilyInviteValueChanged } = useActions();
  const nameOf = (name: string) => translate(name) || name;
  const isChoice = types.length > 1;
  const field = (
    <ValidatedTextInput
      isButton
      model={{ ...model, errorMessage: '', value: model.value && nameOf(model.value.name), validation: () => true }}
      textLabel={translate('rm_add_relation_type')}
      placeholderText={translate('passengers_select')}
      rightIcon={isChoice ? 'ic_down_arrow' : undefined}
    />
  );
  if (!isChoice) return field;
  return (
    <DropdownMenu
      options={types.map(({ name }) => nameOf(name))}
      onPick={(position) => lyFamilyInviteValueChanged(types[position], 'relationshipType', 'endEdit')}
    >
      {field}
    </DropdownMenu>
  );
}

function DocumentButtons({ navigation }: { navigation: Navigation }) {
  const { capturePhoto, uploadInvitationDocument } = useActions();
  const look = {
    isOval: true,
    isWhiteBackground: true,
    loyaltyGradient: true,
    fontSize: 10,
    paddingHorizontal: sizes.ns_4,
  };
  return (
    <View style={styles.row}>
      <View style={flexHelper.flex}>
        <GradientButton
          {...look}
          label={translate('rm_invite_take_photo')}
          onPress={() => navigation.navigate(screenRoutes.CAMERA_SCREEN, { actionType: '', onPress: capturePhoto })}
        />
      </View>
      <CustomText label={translate('rm_invite_or')} style={flexHelper.darkGreyText} />
      <View style={flexHelper.flex}>
        <GradientButton
          {...look}
          label={translate('rm_invite_choose_file')}
          onPress={() => uploadInvitationDocument(navigation)}
        />
      </View>
    </View>
  );
}

function AttachedDocument() {
  const { fileName } = useSlices(({ loyalty }) => ({ fileName: loyalty.invitePhotoOrDocumentRequest.fileName }));
  const { lyClearUploadedDocuments } = useActions();
  if (!fileName) return null;
  return (
    <View style={styles.document}>
      <CustomText label={fileName} fontWeight="bold" style={flexHelper.centerText} />
      <Button onPress={() => lyClearUploadedDocuments()} style={styles.remove}>
        <Picture name="ic_remove" size={sizes.ns_14} color={customColors.loyaltyGradientSecondColor} />
        <CustomText label={translate('rm_invite_remove_file')} fontSize={11} style={flexHelper.loyaltyColouredText} />
      </Button>
    </View>
  );
}

function SubmitButton() {
  const { hasDocument } = useSlices(({ loyalty }) => ({
    hasDocument: Boolean(loyalty.invitePhotoOrDocumentRequest.fileName),
  }));
  const { lySubmitInvitation } = useActions();
  return (
    <View style={{ opacity: hasDocument ? 1 : 0.6 }}>
      <GradientButton
        isOval
        loyaltyGradient
        isDisabled={!hasDocument}
        label={translate('rm_invite_submit')}
        textColor={customColors.white}
        onPress={lySubmitInvitation}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: sizes.ns_12, padding: sizes.ns_12, paddingBottom: normalizeSize(40) },
  card: { ...whiteCard(), gap: sizes.ns_8, padding: sizes.ns_14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10 },
  document: { alignItems: 'center', gap: sizes.ns_6, marginTop: sizes.ns_12 },
  remove: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_6, padding: sizes.ns_6 },
});
