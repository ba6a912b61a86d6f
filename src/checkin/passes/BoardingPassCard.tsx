import { Image } from 'expo-image';
import { memo, useRef, useState } from 'react';
import { Dimensions, LayoutAnimation, type LayoutChangeEvent, StyleSheet, View, type ViewInstance } from 'react-native';
import type { BoardingPassRecord } from '../../gateway/checkinRecords';
import { useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import {
  customColors,
  flexHelper,
  isAndroid,
  isIpad,
  isTablet,
  LayoutAnimationConfig,
  SCREEN_WIDTH,
  whiteCard,
} from '../../ui/styleUtils';
import { BoardingPassDetailRow } from './BoardingPassDetailRow';
import { generateBarcodeImageLink } from './generateBarcodeImageLink';
import { passName } from './passName';

type Props = {
  label: string;
  /** Else the pass is only given at the airport */
  isBoardingCardPrintable: boolean;
  seatNumber?: string;
  isOpen: boolean;
  /** What the open card shows, once it's there */
  pass?: BoardingPassRecord;
  onClick: () => void;
  /** The open card doesn't show whole, as when one above has closed. Told with the card's top. */
  onCutOff: (top: number) => void;
};

/** Of the header, and of the footer */
const BAR = normalizeSize(60);

/** A passenger's boarding pass: pressed, it opens and shows its barcode. */
export const BoardingPassCard = memo(function BoardingPassCard({
  label,
  isBoardingCardPrintable,
  seatNumber,
  isOpen,
  pass,
  onClick,
  onCutOff,
}: Props) {
  const card = useRef<ViewInstance>(null);
  const press = () => {
    LayoutAnimation.configureNext(LayoutAnimationConfig);
    onClick();
  };
  const lookWhole = ({ nativeEvent }: LayoutChangeEvent) => {
    if (!isOpen || !pass) return;
    const { y } = nativeEvent.layout;
    card.current?.measureInWindow((_left, top, _width, height) => {
      if (top < BAR || top + height > Dimensions.get('window').height - BAR) onCutOff(y);
    });
  };
  return (
    <View ref={card} onLayout={lookWhole} style={styles.card}>
      <Button aria-expanded={isOpen} onPress={press} style={styles.face}>
        <Picture
          name={isBoardingCardPrintable ? 'qvx_boarding_pass' : 'qvx_boarding_pass_refused'}
          style={StyleSheet.absoluteFill}
        />
        <CustomText
          label={label}
          fontWeight="semi-bold"
          numberOfLines={2}
          style={[flexHelper.flex, isBoardingCardPrintable ? flexHelper.mainOrangeText : flexHelper.whiteText]}
        />
        {seatNumber && <CustomText label={seatNumber} fontWeight="semi-bold" style={flexHelper.mainOrangeText} />}
      </Button>
      {isOpen && pass && <Details pass={pass} />}
    </View>
  );
});

/** Without what the airline hasn't told */
const joined = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' - ');

function Details({ pass }: { pass: BoardingPassRecord }) {
  const { bookingId, seatName, barcodeData, fligthInformation: flight } = pass;
  return (
    <View style={styles.details}>
      <Barcode barcodeData={barcodeData} />
      <BoardingPassDetailRow label={translate('boarding_pass_name')} value={passName(pass)} />
      <BoardingPassDetailRow label={translate('boarding_pass_pnr')} value={bookingId} />
      <BoardingPassDetailRow
        label={translate('boarding_pass_flight_number')}
        value={[flight?.airlineCode, flight?.flightNo].filter(Boolean).join('-')}
      />
      <BoardingPassDetailRow
        label={translate('boarding_pass_route')}
        value={joined(flight?.departureLocation?.cityName, flight?.arrivalLocation?.cityName)}
      />
      <BoardingPassDetailRow
        label={translate('boarding_pass_departure')}
        value={joined(flight?.departureDate, flight?.departureTime)}
      />
      <BoardingPassDetailRow
        label={translate('boarding_pass_arrival')}
        value={joined(flight?.arrivalDate, flight?.arrivalTime)}
      />
      <BoardingPassDetailRow label={translate('boarding_pass_seat')} value={seatName} />
    </View>
  );
}

/** The picture that the phone keeps. Without it, the gateway draws one, and its place says what that needs. */
function Barcode({ barcodeData }: { barcodeData?: string }) {
  const { picture, x_key } = useSlices(({ checkin, initial }) => ({
    picture: checkin.cachedBoardingPassList.find((pass) => pass.barcodeData === barcodeData)?.barcodePicture,
    x_key: initial.x_key,
  }));
  const source = picture ? `data:image/png;base64,${picture}` : generateBarcodeImageLink(barcodeData, x_key);
  const [failed, setFailed] = useState<string>();
  if (!source || source === failed) {
    return (
      <View style={[styles.barcode, styles.lacking]}>
        {source && <CustomText label={translate('check_internet_connection')} style={flexHelper.centerText} />}
      </View>
    );
  }
  return (
    <Image
      source={source}
      priority="high"
      contentFit="contain"
      alt={translate('spoken_barcode')}
      accessible
      accessibilityLabel={translate('spoken_barcode')}
      onError={() => setFailed(source)}
      style={styles.barcode}
    />
  );
}

const face = isIpad
  ? { width: SCREEN_WIDTH - SCREEN_WIDTH / 14, height: normalizeSize(100) }
  : isAndroid && !isTablet
    ? { width: SCREEN_WIDTH - normalizeSize(30), height: normalizeSize(60) }
    : { width: SCREEN_WIDTH - normalizeSize(24), height: normalizeSize(isAndroid ? 80 : 55) };

const styles = StyleSheet.create({
  card: { ...whiteCard(), borderRadius: 8, width: face.width, maxWidth: '100%', alignSelf: 'center' },
  face: {
    height: face.height,
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_8,
    borderRadius: 8,
    overflow: 'hidden',
    // Right of the picture's sign
    paddingLeft: face.width / 4.9,
    paddingRight: sizes.ns_15,
  },
  details: { padding: sizes.ns_15, paddingTop: sizes.ns_18 },
  barcode: {
    width: normalizeSize(140),
    height: normalizeSize(140),
    alignSelf: 'center',
    marginBottom: sizes.ns_15,
    backgroundColor: customColors.white,
  },
  lacking: { justifyContent: 'center' },
});
