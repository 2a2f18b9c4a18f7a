import { Fragment } from 'react'
import { ProfileSettingsNavButton } from '@/account/components/profile-settings-nav-button'
import { SettingsPage } from '@/account/components/settings-page'
import { SettingsSeparator } from '@/account/components/settings-separator'
import { TotemIfSpaceAllows } from '@/account/components/totem-if-space-allows'
import { useFreeCoinsOffer } from '@/account/flow/free-coins-offer'
import { ActionScreen, GrabCoinsType, ReasonScreen } from '@/core/enums'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'

/** The reasons to delete the account, with the page that each one opens. */
const reasons = [
  { reason: 'reason-met-someone', screen: ReasonScreen.MetSomeone },
  { reason: 'reason-need-a-break', screen: ReasonScreen.NeedABreak },
  { reason: 'reason-too-expensive', screen: ReasonScreen.NeedABreak },
  { reason: 'reason-many-notifications', screen: undefined }, // opens the page about disabling notifications
  { reason: 'reason-technical', screen: ReasonScreen.TechnicalIssue },
  { reason: 'reason-scam', screen: ReasonScreen.Scam },
  { reason: 'reason-another', screen: ReasonScreen.Another },
] as const

const openAnswer = ({ reason, screen }: (typeof reasons)[number]) =>
  screen === undefined
    ? Navigator.navigate(AccountRoutes.AccountActionDescription, { actionScreen: ActionScreen.DisableNotifications })
    : Navigator.navigate(AccountRoutes.DeleteAccountReasonDescription, { screen, reason })

export const DeleteAccountReasonsScreen = () => {
  const offerCoins = useFreeCoinsOffer()

  return (
    <SettingsPage title={strings['profile-settings-why-are-you-leaving']}>
      {reasons.map((entry) => (
        <Fragment key={entry.reason}>
          <ProfileSettingsNavButton
            text={strings[entry.reason]}
            onPress={() => offerCoins(GrabCoinsType.Delete, () => openAnswer(entry))}
          />
          <SettingsSeparator />
        </Fragment>
      ))}
      <TotemIfSpaceAllows isSad />
    </SettingsPage>
  )
}
