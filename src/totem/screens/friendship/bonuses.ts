import {
  type FriendshipBonus,
  type FriendshipLevel,
  FriendshipLevelBonuses,
} from '../../components/friendship/friendship-levels'

/** Returns the bonuses of all levels up to the selected one. The bonuses of levels below the current one come last. */
export const getBonusesUpToLevel = (selectedLevel: FriendshipLevel, currentLevel: FriendshipLevel) => {
  const bonuses: FriendshipBonus[] = []
  for (let level = 0; level <= selectedLevel; level++) {
    const ofLevel = FriendshipLevelBonuses[level as FriendshipLevel]
    if (level < currentLevel) bonuses.push(...ofLevel)
    else bonuses.unshift(...ofLevel)
  }
  return bonuses
}
