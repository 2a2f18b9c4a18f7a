import { Tabs } from '@/contacts/components/current-tab'
import { useEmptyListText } from '@/contacts/components/empty-list-text'
import { PeopleGrid } from '@/contacts/components/grid/people-grid'
import { moveToFront } from '@/contacts/components/move-to-front'
import { useHighlightTab } from '@/contacts/components/use-highlight-tab'
import { useMatches } from '@/contacts/hooks/lists'
import { context } from '@/context'
import { usePerfectMatchTimer } from '@/hooks'
import { strings } from '@/resources/strings'
import { MatchesListItem } from './matches-list-item'

/** The user's matches without a chat, newest first. The perfect match is above all others. */
export const MatchesScreen = () => {
  const { matchesIds } = useMatches()
  const { matchId } = usePerfectMatchTimer({ isPerfectMatch: true, needTimeSubscription: false })
  useHighlightTab(Tabs.Matches)

  return (
    <PeopleGrid
      userIds={moveToFront(matchesIds, matchId)}
      fetchAction={context.matches.actions.fetchMatchesByPage}
      renderCard={(userId) => <MatchesListItem userId={userId} isPerfectMatch={userId === matchId} />}
      extraData={matchId}
      placeholder={useEmptyListText(context.matches.selectors, placeholder)}
    />
  )
}

const placeholder = {
  title: strings['matches-list-placeholder-title'],
  subtitle: strings['matches-list-placeholder-subtitle'],
}
