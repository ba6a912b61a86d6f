import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DocumentType } from '../../gateway/checkinRecords';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText, runningLine } from '../../ui/CustomText';
import { CircleCheckBox } from '../../ui/fields/CircleCheckBox';
import { CountryPickerWithTextInput } from '../../ui/fields/CountryPickerWithTextInput';
import { DateInputField } from '../../ui/fields/DateInputField';
import { FormScroll } from '../../ui/fields/FormScroll';
import { GradientButton } from '../../ui/GradientButton';
import { GradientFace } from '../../ui/GradientFace';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { InlineLoading } from '../../ui/overlays/InlineLoading';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, firstLetterUppercaseForLongString, flexHelper, whiteCard } from '../../ui/styleUtils';
import { isApisFormComplete } from './apisSlice';
import { DocumentSection } from './DocumentSection';
import { ApisQuitModal, MrzCaptureLoading, MrzUploadProgressModal } from './scanOverlays';

const isDisabled = appConstants.CHECKIN_APIS_FIELDS_DISABLED;
const { ADLT } = appConstants.PASSENGER_TYPES;
const { PASSPORT, VISA, NATIONAL_ID } = appConstants.APIS_TYPES;

type Props = { navigation: Navigation; route: { params: { index: number } } };

/** The travel documents of one passenger. Their data come from photos of the documents alone. */
export function CheckinApisModal({ navigation, route }: Props) {
  const { index } = route.params;
  const { model, hasScanned, isComplete, nationality } = useSlices((state) => ({
    model: state.apis.apisList,
    hasScanned: state.checkin.mrzScanStatus.APIS_INITIAL,
    isComplete: isApisFormComplete(state),
    nationality: state.apis.apisTravelerList[index]?.nationality ?? '',
  }));
  const { getApis, approveApis, ciSetApisQuitModalVisibility, ciResetMrzScanStatus } = useActions();
  const asked = useRef(false);
  useEffect(() => {
    if (!asked.current) getApis(index, nationality);
    asked.current = true;
  }, [getApis, index, nationality]);

  const back = () => {
    if (isComplete) {
      ciSetApisQuitModalVisibility(true);
      return;
    }
    ciResetMrzScanStatus(index);
    navigation.goBack();
  };
  const isOpen = hasScanned && Boolean(model?.MAIN.nationality?.value);
  return (
    <TitledScreen
      onBack={back}
      title={translate('header_check_in_apis')}
      always={<Overlays index={index} navigation={navigation} />}
    >
      <NameBand />
      {isOpen ? (
        <Documents index={index} navigation={navigation} />
      ) : (
        <ScanPrompt index={index} navigation={navigation} />
      )}
      <ScreenFooter
        visible
        label={translate('check_in_continue')}
        isDisabled={!isComplete}
        onPress={() => approveApis(navigation, index)}
      />
    </TitledScreen>
  );
}

function NameBand() {
  const { name } = useSlices(({ apis }) => ({
    name: ['givenName', 'surname']
      .map((id) => firstLetterUppercaseForLongString(apis.apisList?.MAIN[id]?.value ?? ''))
      .join(' '),
  }));
  return (
    <GradientFace start={{ x: 1, y: 0 }} end={{ x: 0, y: 1 }} style={styles.band}>
      <CustomText label={name} fontWeight="bold" style={flexHelper.whiteText} />
    </GradientFace>
  );
}

type Place = { index: number; navigation: Navigation };

function useScan({ index, navigation }: Place) {
  const { ciCaptureMrz } = useActions();
  return (actionType: DocumentType | 'APIS_INITIAL', nationality?: string) =>
    navigation.navigate(screenRoutes.CAMERA_SCREEN, {
      actionType,
      nationality,
      passengerIndex: index,
      onPress: ciCaptureMrz,
    });
}

function ScanPrompt(place: Place) {
  const scan = useScan(place);
  return (
    <View style={styles.prompt}>
      <Picture name="ic_document_scan" size={normalizeSize(120)} />
      <GradientButton
        isOval
        label={translate('checkin_scan')}
        fontSize={14}
        textColor={customColors.white}
        paddingHorizontal={sizes.ns_30}
        onPress={() => scan('APIS_INITIAL')}
      />
      <CustomText label={translate('checkin_scan_information_text')} style={styles.information} />
    </View>
  );
}

function Documents({ index, navigation }: Place) {
  const { model, traveller, loading, status, flight, initialAgeLimits, defaultLanguage } = useSlices(
    ({ apis, checkin, initial }) => ({
      model: apis.apisList,
      loading: apis.loading,
      traveller: apis.apisTravelerList[index],
      status: checkin.mrzScanStatus,
      flight: checkin.availableFlights[checkin.selectedFlightIndex],
      initialAgeLimits: initial.initialAgeLimits,
      defaultLanguage: initial.defaultLanguage,
    }),
  );
  const { onApisValueChanged } = useActions();
  const scan = useScan({ index, navigation });
  if (!model || !traveller) return null;
  const { MAIN } = model;
  const edit = (type: string) => (value: string) => onApisValueChanged(value, type, index, undefined, 'endEdit');
  return (
    <FormScroll contentContainerStyle={styles.form}>
      <View style={[whiteCard(), styles.card]}>
        {traveller.passengerType === ADLT && <TitleRow sex={MAIN.gender?.value} onPress={edit('gender')} />}
        <DateInputField
          model={MAIN.birthDate}
          item={traveller}
          isJourneyDomestic={appConstants.INTERNATIONAL}
          departureDate={flight?.depDateTime}
          returnDate={flight?.arrDateTime}
          initialAgeLimits={initialAgeLimits}
          textLabel={translate('check_in_date')}
          placeholderText={translate('check_in_date_placeholder')}
          isDisabled={isDisabled}
          onValueChanged={edit('birthDate')}
        />
        <CountryPickerWithTextInput
          iso3={MAIN.nationality?.value.length === 3}
          model={MAIN.nationality}
          label={translate('check_in_nationality')}
          placeholderText={translate('check_in_select')}
          defaultLanguage={defaultLanguage}
          isDisabled={isDisabled}
          navigation={navigation}
          onCountryChage={({ value }) => edit('nationality')(value.toUpperCase())}
        />
      </View>
      {loading ? (
        <InlineLoading isVisible />
      ) : (
        [PASSPORT, VISA, NATIONAL_ID].map((type) => {
          const group = model[type];
          return (
            group && (
              <DocumentSection
                key={type}
                type={type}
                group={group}
                isScanned={status[type]}
                isDisabled={isDisabled}
                defaultLanguage={defaultLanguage}
                navigation={navigation}
                onScan={() => scan(type, MAIN.nationality?.value)}
                onChange={(value, field) => onApisValueChanged(value, field, index, type, 'picker')}
              />
            )
          );
        })
      )}
    </FormScroll>
  );
}

const TitleRow = ({ sex, onPress }: { sex?: string; onPress: (sex: string) => void }) => (
  <View style={styles.title} role="radiogroup">
    <CustomText label={translate('check_in_title').toUpperCase()} fontSize={10} />
    <View style={styles.choices}>
      {(['M', 'F'] as const).map((choice) => (
        <CircleCheckBox
          key={choice}
          label={translate(choice === 'M' ? 'check_in_mr' : 'check_in_mrs')}
          isChecked={sex === choice}
          isDisable={isDisabled}
          onPress={() => onPress(choice)}
        />
      ))}
    </View>
  </View>
);

function Overlays({ index, navigation }: Place) {
  const { isReading, isCapturing, isLeaving, progress } = useSlices(({ checkin }) => ({
    isReading: checkin.mrzLoading,
    isCapturing: checkin.mrzCaptureLoading,
    isLeaving: checkin.apisQuitModalVisibility,
    progress: checkin.mrzImageUploadProgress,
  }));
  const { setOnLoadingDone, ciSetApisQuitModalVisibility, ciResetMrzScanStatus, approveApis } = useActions();
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(leaving.current), []);
  const dismiss = () => ciSetApisQuitModalVisibility(false);
  const leave = () => {
    dismiss();
    leaving.current = setTimeout(() => {
      if (!navigation.isFocused()) return;
      ciResetMrzScanStatus(index);
      navigation.pop();
    }, 500);
  };
  const confirm = () => {
    dismiss();
    approveApis(navigation, index);
  };
  return (
    <>
      <MrzUploadProgressModal isVisible={isReading} percentage={progress} onModalHide={setOnLoadingDone} />
      <MrzCaptureLoading isVisible={isCapturing} onModalHide={setOnLoadingDone} />
      <ApisQuitModal
        isVisible={isLeaving}
        closeModal={leave}
        onOkPressed={confirm}
        dismissModal={dismiss}
        onModalHide={setOnLoadingDone}
      />
    </>
  );
}

const styles = StyleSheet.create({
  band: { padding: sizes.ns_18 },
  prompt: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.ns_18,
    paddingBottom: normalizeSize(60),
  },
  information: { textAlign: 'center', lineHeight: runningLine(12), marginHorizontal: sizes.ns_30 },
  // The footer lies over the end
  form: { padding: sizes.ns_12, paddingBottom: normalizeSize(80), gap: sizes.ns_8 },
  card: { padding: sizes.ns_14, gap: sizes.ns_8 },
  title: { gap: sizes.ns_8 },
  choices: { flexDirection: 'row', gap: sizes.ns_30 },
});
