/*
 * Loads a static page by the name of its endpoint and shows its blocks in a scrolling column, with
 * a button back at the end. Until there is data, a waiting view takes the whole screen, with
 * either a spinner or a notice that offers another try. The three screens below differ only in the
 * endpoint that they pass on.
 */
import { useNavigation } from '@react-navigation/native';
import { voidPromise } from '@radio/toolkit';
import { Fragment } from 'react';
import { ScrollView, View } from 'react-native';
import { useStaticSite } from '@/api/staticSite';
import { Activity } from '@/components/controls/Activity';
import { CtaButton } from '@/components/controls/CtaButton';
import { OfflineOrFailedRoom } from '@/components/notices/EmptyRoom';
import { PagesInTab } from '@/navigation/PagesInTab';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getDocumentBody } from './messageBody';

/** A legal page, written by the station's editors. */
export const StaticSite = ({ endpointName }: { endpointName: string }) => {
  const { data, isLoading, refetch } = useStaticSite(endpointName);
  const navigation = useNavigation();
  const styles = useThemedStyles(createStyles);
  // Asks for the data first and for the loading state second, so a page that is already there
  // stays visible while it is fetched again or if that fails.
  if (!data) {
    return (
      <View style={styles.waiting}>
        {isLoading ? (
          <Activity animating />
        ) : (
          <OfflineOrFailedRoom onRetry={() => voidPromise(refetch())} />
        )}
      </View>
    );
  }
  // The body may be undefined, in which case only the button is shown. The blocks come without
  // keys of their own; their index will do, as they hold their place for as long as the document
  // is the same.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <PagesInTab>
        <View style={styles.body}>
          {getDocumentBody({ article: data.detail })?.map((block, index) => (
            <Fragment key={index}>{block}</Fragment>
          ))}
        </View>
      </PagesInTab>
      <CtaButton
        size="medium"
        onPress={() => {
          // If this page is the first one in the history there is nowhere to return to, and the
          // press does nothing.
          if (navigation.canGoBack()) navigation.goBack();
        }}
        style={styles.back}
      >
        Zurück
      </CtaButton>
    </ScrollView>
  );
};

/**
 * These wrappers let the navigation use a screen without parameters; the endpoint's name is fixed
 * here.
 */
export const PrivacyPolicyScreen = () => <StaticSite endpointName="getPrivacyPolicy" />;
export const ImprintScreen = () => <StaticSite endpointName="getImprint" />;
export const AccessibilityScreen = () => <StaticSite endpointName="getAccessibility" />;

/**
 * The waiting view has the same background as the page, so the colour doesn't change when the data
 * arrives. For the button, the more specific marginTop replaces margin at the top only.
 */
const createStyles = createStationStyle(({ theme, insets }) => {
  const { colors, layout, padding } = theme;
  return {
    default: {
      waiting: { flex: 1, justifyContent: 'center', backgroundColor: colors.background },
      page: { flex: 1, backgroundColor: colors.background },
      content: {
        width: '100%',
        maxWidth: layout.detailPageMaxWidth,
        alignSelf: 'center',
        paddingBottom: padding.xxlarge,
      },
      body: { paddingBottom: insets.bottom },
      back: { margin: padding.main, marginTop: padding.main + padding.xxlarge },
    },
  };
});
