/*
 * Lists the contents of a fare bundle, one row each with its icon or an asterisk in place of a
 * missing one. It comes in two looks, a plain list or a tinted box with the title as a badge on
 * its upper edge. With neither a title to show nor any entries it draws nothing.
 */
import { Image } from 'expo-image';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BookedPackage } from '../../gateway/bookingRecord';
import { CustomText, runningLine } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { customColors, flexHelper } from '../../ui/styleUtils';

type Props = {
  /**
   * Just the two fields that are drawn, so a caller can pass them without a whole booked package.
   */
  content: Pick<BookedPackage, 'bundleTitle' | 'bundleSsrList'>;
  /** In a box of its own, under the bundle's title */
  withBundleTitle?: boolean;
};

/** What a fare bundle holds */
export const BundleListContent = memo(function BundleListContent({ content, withBundleTitle }: Props) {
  // The empty list replaces only an undefined one, not null.
  const { bundleTitle, bundleSsrList = [] } = content;
  // Falsy if the title isn't wanted or isn't there. In the second case the box is still drawn, but
  // without the extra room at its top.
  const title = withBundleTitle && bundleTitle;
  // A title alone is enough for a box, and so are entries alone.
  if (!title && !bundleSsrList.length) return null;
  return (
    <View style={withBundleTitle ? [styles.box, Boolean(title) && styles.underTitle] : styles.list}>
      {title && (
        <View style={styles.title}>
          <CustomText label={title} fontSize={10} fontWeight="bold" style={flexHelper.blueText} />
        </View>
      )}
      {bundleSsrList.map(({ icon, label }) => (
        <View key={label} style={styles.row}>
          <View style={styles.icon}>
            {icon ? (
              <Image
                source={icon}
                accessibilityLabel=""
                contentFit="contain"
                style={{ width: sizes.ns_18, height: sizes.ns_18 }}
              />
            ) : (
              <CustomText label="*" fontSize={14} style={flexHelper.blueText} />
            )}
          </View>
          <CustomText label={label} fontSize={9} style={[flexHelper.flex, { lineHeight: runningLine(9) }]} />
        </View>
      ))}
    </View>
  );
});

/**
 * The title is placed absolutely and takes up no room, so underTitle has to make some: a margin
 * for the half that sticks out and a larger padding for the half inside. The icon column has a
 * fixed width, which lines up the labels whether a row has a picture or an asterisk. Labels serve
 * as keys of the rows, so they have to differ within a bundle.
 */
const styles = StyleSheet.create({
  list: { gap: sizes.ns_10 },
  box: {
    gap: sizes.ns_6,
    marginVertical: sizes.ns_4,
    padding: sizes.ns_10,
    borderRadius: 4,
    backgroundColor: customColors.lightGrayish,
  },
  // The title stands half above the box
  underTitle: { marginTop: sizes.ns_9, paddingTop: sizes.ns_14 },
  title: {
    position: 'absolute',
    top: -sizes.ns_10,
    right: sizes.ns_10,
    paddingVertical: sizes.ns_4,
    paddingHorizontal: sizes.ns_10,
    borderRadius: sizes.ns_14,
    borderWidth: 1,
    borderColor: customColors.mainBlue,
    backgroundColor: customColors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10 },
  icon: { width: sizes.ns_18, alignItems: 'center' },
});
