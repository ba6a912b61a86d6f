import { type ReactNode, useState } from 'react';
import type { Port } from '../../gateway/contentRecords';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { cityOrCode } from '../../texts/portNames';
import { secondCalculator } from '../../ui/durationUtils';
import { Accordion } from '../../ui/page/Accordion';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { CompactJourneyHeader } from './CompactJourneyHeader';
import { FlightSummaryDetail, isPricedAgain, type JourneyDetailProps } from './FlightSummaryDetail';
import { EditJourneyLink, FullJourneyHeader } from './FullJourneyHeader';
import type { ShownJourney } from './hops';

type Props = JourneyDetailProps & {
  data: readonly ShownJourney[];
  ports: readonly Port[];
  simpleCollapsible?: boolean;
  /** Takes the fare family from `segmentCodes` */
  fareTypeAtHeader?: boolean;
  /** What stands under the journeys, whether or not one is open */
  extraContent?: () => ReactNode;
  spaceBetweenItems?: number;
  spaceToExtraContent?: number;
  /** Shows this journey alone */
  singleItemIndex?: number;
  /** Full header only: a link back to the screen before, where the journey was chosen */
  withEditButton?: boolean;
  navigation?: Pick<Navigation, 'goBack'>;
};

/** The journeys of a booking or of a choice, one card each, of which one at a time unfolds */
export const FlightSummaryCollapsible = redrawOnChange(function FlightSummaryCollapsible({
  data,
  ports,
  simpleCollapsible,
  fareTypeAtHeader,
  extraContent,
  spaceBetweenItems,
  spaceToExtraContent,
  singleItemIndex,
  withEditButton,
  navigation,
  ...detail
}: Props) {
  const [linkWidth, setLinkWidth] = useState(0);
  const { actionType, segmentCodes } = detail;
  const isCancelled = actionType === appConstants.MANAGE_CANCEL_BOOKING;
  const isChanged = actionType === appConstants.MANAGE_FLIGHT_CHANGE;
  const cityOf = (code: string) => cityOrCode(ports, code);
  const fareTypeOf = ({ segments }: ShownJourney, index: number) =>
    segmentCodes && (isCancelled || fareTypeAtHeader) ? segmentCodes[index] : segments[0]?.segmentCodes?.fareGroup;

  const drawHeader = (journey: ShownJourney, index: number, isOpen: boolean) => {
    const header = { journey, depCity: cityOf(journey.depPort), arrCity: cityOf(journey.arrPort), isOpen, isCancelled };
    if (simpleCollapsible) return <CompactJourneyHeader {...header} />;
    const { flightDuration, journeyDuration = flightDuration } = journey;
    return (
      <FullJourneyHeader
        {...header}
        isFirst={index === 0}
        duration={secondCalculator(isPricedAgain(detail) ? journeyDuration : flightDuration)}
        hasArrow={withEditButton || ((isCancelled || isChanged) && Boolean(fareTypeOf(journey, index)))}
        linkWidth={linkWidth}
      />
    );
  };

  return (
    <Accordion
      data={data}
      singleItemIndex={singleItemIndex}
      spaceBetweenItems={spaceBetweenItems}
      spaceToExtraContent={spaceToExtraContent}
      renderHeader={(journey, index, _transition, isOpen) => drawHeader(journey, index, isOpen)}
      renderLink={() =>
        withEditButton && (
          <EditJourneyLink
            onPress={() => navigation?.goBack()}
            onLayout={({ nativeEvent }) => setLinkWidth(nativeEvent.layout.width)}
          />
        )
      }
      renderContent={(journey, index) => <FlightSummaryDetail {...detail} journeyData={journey} itemIndex={index} />}
      renderExtraContent={extraContent}
    />
  );
});
