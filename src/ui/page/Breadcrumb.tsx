/*
 * Draws a row of step icons joined by thin lines, lit as far as the current step. Two flags choose
 * between fixed lists of icons, and the one step number then lights both the circles and the lines
 * between them, so the two can't disagree.
 */
import { Fragment, memo } from 'react';
import { View } from 'react-native';
import { GradientFace } from '../GradientFace';
import { normalizeSize, type SizeSet } from '../normalizeSize';
import type { PictureName } from '../pictures/pictures';
import { customColors } from '../styleUtils';
import { BreadcrumbItem } from './BreadcrumbItem';

/**
 * The names serve as React keys too, so none may occur twice within a list.
 */
const bookingSteps: PictureName[] = [
  'qvx_ic_breadcrumb_search',
  'qvx_ic_breadcrumb_plane',
  'qvx_ic_breadcrumb_person',
  'qvx_ic_breadcrumb_payment',
];

const checkInSteps: PictureName[] = [
  'qvx_ic_breadcrumb_person',
  'qvx_ic_breadcrumb_services',
  'qvx_ic_breadcrumb_payment',
];

type Props = {
  /** Shows the steps of a booking */
  visible?: boolean;
  /** Shows the steps of a check-in */
  checkIn?: boolean;
  /** The current step, from 1 */
  index: number;
  sizes?: SizeSet;
};

/** How far a booking or a check-in has got */
export const Breadcrumb = memo(function Breadcrumb({ visible, checkIn, index, sizes }: Props) {
  // A booking wins when both flags are set; with neither, nothing is drawn.
  const steps = visible ? bookingSteps : checkIn ? checkInSteps : undefined;
  if (!steps) return null;
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', padding: normalizeSize(16) }}>
      {steps.map((icon, i) => (
        <Fragment key={icon}>
          {i > 0 && <Connector isLit={index > i} />}
          <BreadcrumbItem index={index} type={i + 1} icon={icon} sizes={sizes} />
        </Fragment>
      ))}
    </View>
  );
});

const line = { width: normalizeSize(40), height: 1 };

/**
 * A line is lit once the step to its right is reached: at step 3 of 4, the first two are lit and
 * the third isn't, as 3 > 3 fails.
 */
const Connector = ({ isLit }: { isLit: boolean }) =>
  isLit ? <GradientFace style={line} /> : <View style={[line, { backgroundColor: customColors.disabledColor }]} />;
