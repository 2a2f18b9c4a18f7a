import { badges } from '@/resources/catalogues/badges'
import { getResourceHostUrl, type HostUrls } from './host-urls'

export const getBadgesConfiguration = (hosts: HostUrls) => ({
  badges: badges.map((badge) => ({ ...badge, imageUrl: `${getResourceHostUrl(hosts)}badges/${badge.badgeId}.png` })),
})
