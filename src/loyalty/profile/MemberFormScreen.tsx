import { type ComponentProps, type ComponentRef, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { useSlices } from '../../store/useStore';
import { useNewest } from '../../ui/debounce';
import { FormScroll } from '../../ui/fields/FormScroll';
import type { TermsCheckRowProps } from '../../ui/fields/TermsCheckRow';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { type MemberField, MemberForm } from './MemberForm';

type Props = Omit<ComponentProps<typeof MemberForm>, 'defaultLanguage' | 'onPlace'> & {
  title: string;
  onBack: () => void;
  /** Of the button that sends the form */
  label: string;
  onSubmit: () => void;
  /** What is to be accepted before */
  terms?: TermsCheckRowProps;
};

/** The member's form under its title and above its button. It scrolls to the first mistake. */
export function MemberFormScreen({ title, onBack, label, onSubmit, terms, ...form }: Props) {
  const { defaultLanguage } = useSlices(({ initial }) => ({ defaultLanguage: initial.defaultLanguage }));
  const scroll = useRef<ComponentRef<typeof FormScroll>>(null);
  const content = useRef<ViewInstance>(null);
  const places = useRef(new Map<MemberField, ViewInstance | null>());
  const showMistake = useNewest(() => {
    const wrong = [...places.current].find(([name]) => form.personalInfoValidationModel[name].error);
    const show = (_left: number, top: number) => scroll.current?.scrollTo({ y: top - sizes.ns_12 });
    if (content.current) wrong?.[1]?.measureLayout(content.current, show);
  });
  const submit = () => {
    onSubmit();
    requestAnimationFrame(() => showMistake.current());
  };
  const button = { visible: true, loyaltyGradient: true, label, onPress: submit };
  return (
    <TitledScreen onBack={onBack} title={title}>
      <FormScroll ref={scroll}>
        <View
          ref={content}
          style={{ gap: sizes.ns_8, padding: sizes.ns_12, paddingBottom: normalizeSize(terms ? 130 : 90) }}
        >
          <MemberForm
            {...form}
            defaultLanguage={defaultLanguage}
            onPlace={(name, place) => places.current.set(name, place)}
          />
        </View>
      </FormScroll>
      {terms ? <ScreenFooter {...button} hasCheckBox {...terms} /> : <ScreenFooter {...button} />}
    </TitledScreen>
  );
}
