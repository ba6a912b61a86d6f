/*
 * Opens modals from buttons and draws the parts of modals that fit into a page. A single string
 * names the modal on show: buttons set it, each modal compares it with its own name, and close
 * resets it. When a modal reports that it has hidden, the count in the first heading goes up,
 * which makes that callback visible. The sheet inside the page stands apart from this and has its
 * own counter.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { translate } from '../../texts/localization';
import {
  BookingEndModal,
  BottomSheet,
  ConfirmPopup,
  CustomButton,
  CustomText,
  InfoModal,
  InlineLoading,
  LoadingModal,
  ModalFooter,
  ModalHeader,
  SheetScreen,
} from '../coreComponents';
import { normalizeSize, sizes } from '../normalizeSize';
import { customColors } from '../styleUtils';
import { Sample } from './Sample';

const nothing = () => {};
/**
 * Each entry is a button, a value of open and a type of InfoModal. None may equal loading, end,
 * confirm or sheet, or one press would open two modals.
 */
const messages = ['error', 'success', 'unavailable', 'mrz_initial_alert'];

export function ModalsPage() {
  const navigation = useNavigation<Navigation>();
  // Holds one name at a time, so no two of the modals below are asked to show at once.
  const [open, setOpen] = useState('');
  const [hidden, setHidden] = useState(0);
  // Serves as the key of SheetScreen. Closing the sheet turns 0 into 1, and React then drops the
  // closed sheet and mounts a fresh one, so it can be closed again and again.
  const [sheets, setSheets] = useState(0);
  const close = () => setOpen('');
  // Adds to the latest count, so two hides that land before one render are both counted.
  const onModalHide = () => setHidden((times) => times + 1);
  // LoadingModal is given no callback for closing, so a timer ends it after three seconds.
  const load = () => {
    setOpen('loading');
    setTimeout(close, 3000);
  };
  // One InfoModal serves all the messages: with open at success it is visible and gets success as
  // its type, while sheet is not in the list and leaves it hidden. In ConfirmPopup both buttons,
  // the back action and the backdrop lead to close. The text in BottomSheet is repeated 25 times
  // to be long enough to scroll.
  return (
    <>
      <Sample name={`Over the screen: ${hidden} hidden`}>
        {messages.map((type) => (
          <CustomButton key={type} label={`InfoModal ${type}`} isWhiteBackground onPress={() => setOpen(type)} />
        ))}
        <CustomButton label="LoadingModal" isWhiteBackground onPress={load} />
        <CustomButton label="BookingEndModal" isWhiteBackground onPress={() => setOpen('end')} />
        <CustomButton label="ConfirmPopup" isWhiteBackground onPress={() => setOpen('confirm')} />
        <CustomButton label="BottomSheet" isWhiteBackground onPress={() => setOpen('sheet')} />
      </Sample>
      <Sample name="InlineLoading">
        <View style={{ flexDirection: 'row', height: normalizeSize(60) }}>
          <View style={{ flex: 1, backgroundColor: customColors.white }}>
            <InlineLoading isVisible />
          </View>
          <View style={{ flex: 1, backgroundColor: customColors.mainBlue }}>
            <InlineLoading isVisible isWhite />
          </View>
        </View>
      </Sample>
      <Sample name="ModalHeader, ModalFooter">
        <ModalHeader headerText={translate('price_detail_modal_header')} onPress={nothing} />
        <ModalFooter footerText={translate('price_detail_modal_footer')} onPress={nothing} />
      </Sample>
      <Sample name="SheetScreen">
        <View style={{ height: normalizeSize(140) }}>
          <SheetScreen key={sheets} onClosed={() => setSheets(sheets + 1)}>
            {(closeSheet) => <ModalHeader headerText={translate('header_my_points')} onPress={closeSheet} />}
          </SheetScreen>
        </View>
      </Sample>
      <InfoModal
        isVisible={messages.includes(open)}
        loadingVisibility={false}
        text={translate('check_internet_connection')}
        type={open}
        closeModal={close}
        onModalHide={onModalHide}
      />
      <LoadingModal loading={open === 'loading'} setOnLoadingDone={onModalHide} />
      <BookingEndModal
        isVisible={open === 'end'}
        closeModal={close}
        navigation={navigation}
        onModalHide={onModalHide}
      />
      <ConfirmPopup
        isVisible={open === 'confirm'}
        text={translate('checkin_apis_exit_modal_text')}
        left={{ label: translate('checkin_apis_exit_modal_go_back'), onPress: close }}
        right={{ label: translate('checkin_apis_exit_modal_continue'), onPress: close }}
        withMainAction
        onBack={close}
        onBackdropPress={close}
        onModalHide={onModalHide}
      />
      <BottomSheet
        isVisible={open === 'sheet'}
        closeModal={close}
        headerText={translate('price_detail_modal_header')}
        footerText={translate('price_detail_modal_footer')}
        onModalHide={onModalHide}
      >
        <ScrollView contentContainerStyle={{ padding: sizes.ns_18, gap: sizes.ns_12 }}>
          <CustomText label={`${translate('booking_end_modal_text')}\n\n`.repeat(25)} />
        </ScrollView>
      </BottomSheet>
    </>
  );
}
