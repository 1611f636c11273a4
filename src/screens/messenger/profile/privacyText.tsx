/*
 * Builds the sentence from a template and two elements: a bold, underlined link that shows the
 * given regulations text and opens the privacy page, and a small link icon. The result may be a
 * plain string, one element or a list, so callers must render it and not join it to other text.
 */
import { type ReactElement } from 'react';
import { TextLink } from '@/components/controls/Link';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { translateTemplateString } from '@/components/text/templateString';
import { navigate } from '@/signals/navigation';

const onPressPrivacyLink = (): void => navigate('PrivacyPolicy');

/** The sentence that the listener agrees to, with a link to its details. */
export const fillPrivacyText = (
  text: string,
  regulations: string,
): string | ReactElement | ReactElement[] =>
  translateTemplateString(text, {
    placeholder: (
      <TextLink onPress={onPressPrivacyLink}>
        <CustomText.Bold style={{ textDecorationLine: 'underline' }}>{regulations}</CustomText.Bold>
      </TextLink>
    ),
    icon: <IconFont name={ICON_FONT.LINK} style={{ fontSize: 16, marginLeft: 4 }} />,
  });
