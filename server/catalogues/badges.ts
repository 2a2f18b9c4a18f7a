import { badges } from '@/resources/catalogues/badges'
import { type Hosts, resourceHost } from './hosts'

export const badgesConfiguration = (hosts: Hosts) => ({
  badges: badges.map((badge) => ({ ...badge, imageUrl: `${resourceHost(hosts)}badges/${badge.badgeId}.png` })),
})
