/*
 * Shows the privacy sentence with the link word turned into a link to the privacy page wherever it
 * stands between spaces. The sentence comes from the store and is cut at that word; a link is set
 * between the pieces. A wrapper gives screen readers one label for the whole and an action that
 * opens the same page.
 */
import { Fragment } from 'react';
import { Platform } from 'react-native';
import { A11yActionsWrapper } from '@/components/a11y/A11yActionsWrapper';
import { makeActionSet } from '@/components/a11y/actionSet';
import { TextLink } from '@/components/controls/Link';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { placeholderTranslator } from '@/config/placeholders';
import {
  selectContactScreenA11yTexts,
  selectContactScreenTexts,
  selectGeneralScreenA11yTexts,
} from '@/config/screenSelectors';
import { navigate } from '@/signals/navigation';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** The word that links to the privacy page. */
const LINK_WORD = 'Datenschutz';

const openPrivacyPolicy = (): void => navigate('PrivacyPolicy');

/** Explains how the listener's data is used. */
export const PrivacyLine = () => {
  const { descriptionDatenschutz } = useAppSelector(selectContactScreenTexts);
  const { dataProtection, dataProtectionIOS } = useAppSelector(selectContactScreenA11yTexts);
  const { link } = useAppSelector(selectGeneralScreenA11yTexts);
  const styles = useThemedStyles(createStyles);
  // Names both the wrapper's action and the links, so that a screen reader announces them alike.
  const label = placeholderTranslator(link, { title: 'DatenSchutz' });
  // Whole pieces, because iPhones stop at each separate text when they read a page.
  const pieces = ` ${descriptionDatenschutz} `.split(` ${LINK_WORD} `);
  // The spaces added at both ends let the word match at the start or end too: 'Mehr im
  // Datenschutz' gives ' Mehr im' and an empty piece, with the link between them. A word followed
  // by a full stop doesn't match and stays plain text. Pieces are trimmed and get one space back,
  // so that text and link don't run together.
  return (
    <A11yActionsWrapper
      a11yProps={makeActionSet(
        [{ id: 'activate', label, handle: openPrivacyPolicy }],
        openPrivacyPolicy,
      )}
      accessibilityLabel={Platform.OS === 'ios' ? dataProtectionIOS : dataProtection}
    >
      <CustomText style={styles.text}>
        {pieces.map((piece, index) => (
          <Fragment key={index}>
            {index > 0 ? (
              <TextLink accessibilityLabel={label} onPress={openPrivacyPolicy}>
                <CustomText.Bold style={styles.link}>{LINK_WORD}</CustomText.Bold>
                {'\u00A0'}
                <IconFont name={ICON_FONT.LINK} style={styles.link} />{' '}
              </TextLink>
            ) : null}
            {`${piece.trim()} `}
          </Fragment>
        ))}
      </CustomText>
    </A11yActionsWrapper>
  );
};

const createStyles = createStationStyle(({ theme: { colors, fonts }, calcFS }) => {
  const fontSize = calcFS(fonts.sizes.base);
  return {
    default: {
      text: { color: colors.text, fontSize, lineHeight: 1.5 * fontSize },
      link: { color: colors.highlight, fontSize },
    },
  };
});
