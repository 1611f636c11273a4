/*
 * Shows a query as an underlined link within a text; a press makes it the search text and closes
 * the keyboard, which frees the space for results.
 */
import { StyleSheet } from 'react-native';
import { keyboard } from '@/platform/keyboard';
import { InlineButton } from './InlineButton';

type SearchLinkProps = { query: string; setSearchQuery: (text: string) => void };

/** A suggested search term. */
export const SearchLink = ({ query, setSearchQuery }: SearchLinkProps) => (
  <InlineButton
    onPress={() => {
      setSearchQuery(query);
      keyboard.dismiss();
    }}
    textStyle={styles.link}
  >
    {query}
  </InlineButton>
);

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
