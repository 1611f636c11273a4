/*
 * Checks which messenger pages are admitted for combinations of consent, account and e-mail
 * registration. The routes are joined into one string, so a row also fixes their order, which
 * matters because the first page is the one shown.
 */
import { selectAdmittedRoutes } from './gate';

type Flags = {
  agreed?: boolean;
  account?: boolean;
  byMail?: boolean;
  confirmed?: boolean;
  updated?: boolean;
};

/**
 * Flags that a row leaves out become false, and without account the quassl state has no user data.
 * The cast allows a state with just these fields.
 */
const admit = ({ agreed, account, byMail, confirmed, updated }: Flags): string =>
  selectAdmittedRoutes({
    messengerProfile: {
      isPrivacyChecked: agreed === true,
      isRegisterMethodEMailChecked: byMail === true,
      isQuasslRegisteredViaMail: confirmed === true,
      isProfileUpdated: updated === true,
    },
    quassl: account ? { quasslUserData: { user_name: 'User-7', user_id: '7' } } : {},
  } as Parameters<typeof selectAdmittedRoutes>[0]).join();

test.each<[Flags, string]>([
  [{ account: true }, 'QuasslPrivacy'],
  [{ agreed: true }, 'QuasslProfile,QuasslMailRegistration'],
  [{ agreed: true, account: true }, 'QuasslMessenger'],
  [{ agreed: true, byMail: true }, 'QuasslMailRegistration'],
  [{ agreed: true, byMail: true, updated: true }, 'QuasslMailRegistration'],
  [{ agreed: true, byMail: true, confirmed: true }, 'QuasslProfile'],
  [{ agreed: true, byMail: true, confirmed: true, updated: true }, 'QuasslMessenger'],
])('%j sees %s', (flags, routes) => {
  expect(admit(flags)).toBe(routes);
});
