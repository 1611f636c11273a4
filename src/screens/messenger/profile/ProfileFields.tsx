/*
 * Draws the headline, the picture and the text inputs from what useProfileFields returns, and
 * keeps no state of its own. Without an avatar the picture's row is left out.
 */
import { selectMiniProfilScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { InputProfile } from './inputs/InputProfile';
import { InputProfileAvatar } from './inputs/InputProfileAvatar';
import { ProfileHeadline } from './ProfilePage';
import { type useProfileFields } from './useProfileFields';

/**
 * Picked from the hook's return type, so a change there shows up here as a type error instead of a
 * silent mismatch.
 */
type ProfileFieldsProps = Pick<
  ReturnType<typeof useProfileFields>,
  'avatar' | 'inputs' | 'blurAllTextInput'
>;

/** The listener's picture and what they tell about themselves. */
export const ProfileFields = ({ avatar, inputs, blurAllTextInput }: ProfileFieldsProps) => {
  const { trennerProfile } = useAppSelector(selectMiniProfilScreenTexts);
  return (
    <>
      <ProfileHeadline>{trennerProfile}</ProfileHeadline>
      {avatar ? <InputProfileAvatar label={avatar.label} onPress={blurAllTextInput} /> : null}
      {inputs.map((input) => (
        <InputProfile key={input.name} {...input} />
      ))}
    </>
  );
};
