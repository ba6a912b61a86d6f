/*
 * Shows pages of components in a browser, in one of two modes chosen by the address. Without a
 * language, Wall draws plain HTML: links to the pages and a set of iframes, whose addresses repeat
 * the page and add a language. Inside such a frame the same code draws Phone instead, with the
 * page wrapped in the store, safe area, keyboard and navigation providers. Each frame is a
 * separate document, so it has its own store and its own language.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { KeyboardProvider } from '../../platform/keyboard';
import { rootReducer } from '../../store/rootReducer';
import { appLanguages, isAppLanguage } from '../../texts/appLanguages';
import { decideTranslationByLangCode } from '../../texts/languages';
import { setI18nConfig } from '../../texts/localization';
import { FormScroll } from '../coreComponents';
import { setDateLanguage } from '../dateUtils';
import { type CountryPickerParams, CountryPickerScreen } from '../fields/CountryPickerScreen';
import { sizes } from '../normalizeSize';
import { customColors } from '../styleUtils';
import { useKitFonts } from '../useKitFonts';

/**
 * Spread into the iframe's style as its size. The React key is made from width and language alone,
 * so two phones of equal width would collide.
 */
const phones = [
  { width: 360, height: 640 },
  { width: 430, height: 932 },
];

/**
 * Read once on load, which is enough because the links and frames load a new document for each
 * address.
 */
const address = new URLSearchParams(location.search);
const language = address.get('language');

/** One page a group of components, by the name that its address and tab show */
export type GalleryPages = Readonly<Record<string, ComponentType>>;

/**
 * Every component in its states. `?gallery=NAME` lays a page out on phones of two sizes in both languages; each phone
 * is a frame of its own, `?gallery=NAME&language=en`, since the app reads the size of its screen once.
 */
export function Gallery({ pages }: { pages: GalleryPages }) {
  // An empty gallery parameter falls back to the first page just as an absent one does, which ??
  // would not do. First means the order in which the keys of pages were written.
  const page = address.get('gallery') || Object.keys(pages)[0];
  return language ? <Phone Page={pages[page]} /> : <Wall page={page} names={Object.keys(pages)} />;
}

function Wall({ page, names }: { page: string; names: string[] }) {
  return (
    <div style={{ height: '100vh', overflow: 'auto', padding: 16, background: '#ddd', font: '14px sans-serif' }}>
      <nav style={{ display: 'flex', gap: 16, marginBottom: 16 }}>
        {names.map((name) => (
          <a key={name} href={`?gallery=${name}`} aria-current={name === page ? 'page' : undefined}>
            {name}
          </a>
        ))}
      </nav>
      <div style={{ display: 'flex', gap: 16 }}>
        {phones.flatMap((phone) =>
          appLanguages.map((code) => (
            <iframe
              key={`${phone.width} ${code}`}
              title={`${phone.width} × ${phone.height}, ${code}`}
              src={`?gallery=${page}&language=${code}`}
              style={{ ...phone, flex: 'none', border: 0 }}
            />
          )),
        )}
      </div>
    </div>
  );
}

/**
 * Lives outside Phone, so a new render keeps the state that the components have stored.
 */
const store = legacy_createStore(rootReducer);
const Stack = createNativeStackNavigator<{ Gallery: undefined; CountryPickerScreen: CountryPickerParams }>();

function Phone({ Page }: { Page?: ComponentType }) {
  // The hook stands first so that it runs on every render; behind the test of Page it would be
  // called conditionally. An unknown page name gives an undefined Page, and nothing is drawn.
  if (!useKitFonts() || !Page) return null;
  // The Gallery screen takes a render function because it needs Page from this scope. An inline
  // component passed as a prop would be a new type on each render and would lose the page's state.
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <KeyboardProvider>
          <NavigationContainer>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="Gallery">
                {() => (
                  <FormScroll
                    style={{ backgroundColor: customColors.mainBackground }}
                    contentContainerStyle={{ padding: sizes.ns_12, gap: sizes.ns_18 }}
                  >
                    <Page />
                  </FormScroll>
                )}
              </Stack.Screen>
              <Stack.Screen name="CountryPickerScreen" component={CountryPickerScreen} />
            </Stack.Navigator>
          </NavigationContainer>
        </KeyboardProvider>
      </SafeAreaProvider>
    </Provider>
  );
}

// Runs while the module loads, so texts and dates have their language before Phone first renders.
// On the wall there is no language, and this is skipped.
if (language && isAppLanguage(language)) {
  setI18nConfig(language, JSON.stringify(decideTranslationByLangCode(language)));
  setDateLanguage(language);
}
