import { Fragment } from 'react';
import { View } from 'react-native';
import type { BookedPackage } from '../../gateway/bookingRecord';
import { appConstants } from '../../store/appConstants';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { customColors, flexHelper } from '../../ui/styleUtils';
import { BundleListContent } from './BundleListContent';
import { chosenFare, chosenPackage, type FlightChoice } from './chosenFlight';
import { FareTypeBadge } from './FareTypeBadge';
import { type Hop, hopsOf, type ShownJourney } from './hops';
import { PlaceBlock, TransferLine } from './PlaceBlock';
import { TimelineRow } from './TimelineRow';

export type JourneyDetailProps = {
  /** By journey, like the fare families in `segmentCodes` */
  packages?: readonly BookedPackage[];
  segmentCodes?: readonly string[];
  /** Lists what the bundle holds */
  hasBundleSummary?: boolean;
  /** Names fare family and bundle above the journey */
  hasFareTypeDisplay?: boolean;
  /** The journey is a flight that has just been priced again */
  isRecalculateResponse?: boolean;
  actionType?: string;
} & (({ onlyFirstItem: true } & FlightChoice) | { onlyFirstItem?: false });

type Props = JourneyDetailProps & { journeyData: ShownJourney; itemIndex: number; backgroundGrey?: boolean };

/** A journey from take-off to landing, with its stops and what its bundle holds */
export const FlightSummaryDetail = redrawOnChange(function FlightSummaryDetail(props: Props) {
  const { journeyData, itemIndex, packages, hasBundleSummary, hasFareTypeDisplay, backgroundGrey } = props;
  const hops = hopsOf(journeyData, isPricedAgain(props));
  const bundle = hasBundleSummary ? packages?.[itemIndex] : undefined;
  return (
    <View
      style={{
        gap: sizes.ns_12,
        padding: sizes.ns_14,
        paddingLeft: sizes.ns_18,
        backgroundColor: backgroundGrey ? customColors.mainBackground : customColors.white,
      }}
    >
      {hasFareTypeDisplay && <FareTypeBadge fareType={fareTypeOf(props)} bundleName={bundleNameOf(props)} />}
      <View>
        {hops.map((hop, index) => {
          const next: Hop | undefined = hops[index + 1];
          return (
            <Fragment key={`${hop.from.port} ${hop.from.dateTime}`}>
              <TimelineRow isStop={index > 0} line="solid">
                <PlaceBlock {...hop.from} />
                <CustomText label={flightLine(hop)} fontSize={9} fontWeight="light" style={flexHelper.darkGreyText} />
                {bundle && <BundleListContent content={bundle} withBundleTitle />}
              </TimelineRow>
              <TimelineRow isStop={Boolean(next)} line={next && 'dashed'}>
                <PlaceBlock {...hop.to} />
                {next && <TransferLine {...next.from} />}
              </TimelineRow>
            </Fragment>
          );
        })}
      </View>
    </View>
  );
});

export const isPricedAgain = ({ isRecalculateResponse, actionType }: JourneyDetailProps): boolean =>
  Boolean(isRecalculateResponse) && actionType !== appConstants.MANAGE_CANCEL_BOOKING;

function fareTypeOf(props: Props): string | undefined {
  const { segmentCodes, itemIndex, journeyData } = props;
  if (segmentCodes?.length) return segmentCodes[itemIndex];
  const family = props.onlyFirstItem && chosenFare(props, itemIndex)?.displayContainer;
  return family || journeyData.segments[0]?.segmentCodes?.fareGroup;
}

function bundleNameOf(props: Props): string | undefined {
  if (props.packages?.length) return props.packages[props.itemIndex]?.name;
  return props.onlyFirstItem ? chosenPackage(props, props.itemIndex)?.name : undefined;
}

const flightLine = ({ flight: { airline, flightNumber, aircraft } }: Hop) =>
  [[airline, flightNumber].filter(Boolean).join('  '), aircraft?.type].filter(Boolean).join('  |  ');
