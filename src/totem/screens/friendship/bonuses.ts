import {
  type FriendshipBonus,
  type FriendshipLevel,
  FriendshipLevelBonuses,
} from '../../components/friendship/friendship-levels'

/** Everything up to the selected level: what is still to come stands first, the highest level on top. */
export const getBonusesUpToLevel = (selectedLevel: FriendshipLevel, currentLevel: FriendshipLevel) => {
  const bonuses: FriendshipBonus[] = []
  for (let level = 0; level <= selectedLevel; level++) {
    const ofLevel = FriendshipLevelBonuses[level as FriendshipLevel]
    if (level < currentLevel) bonuses.push(...ofLevel)
    else bonuses.unshift(...ofLevel)
  }
  return bonuses
}
