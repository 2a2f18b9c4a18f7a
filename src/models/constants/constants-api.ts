import { forkJoin, map, of } from 'rxjs'
import { api } from '@/api/rest'
import type { StickerPacks } from '@/api/rest/records'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { config } from '@/core/configuration'
import { isRecord } from '@/core/utilities/is-record'

export interface Icebreaker {
  id: string
  text: string
}

const toIcebreakers = (texts: Record<string, string>): Icebreaker[] =>
  Object.entries(texts).map(([id, text]) => ({ id, text }))

const isFilled = (list: unknown) => Array.isArray(list) && list.length > 0

export const apiGetStopwords = () =>
  api.users.moderation.stopwords.get$().pipe(
    withNetworkTimeout((answer) => isFilled(answer?.stopwords)),
    map(({ stopwords }) => ({ stopwords })),
  )

export const apiGetIcebreakersConfig = () => {
  const { config: icebreakers } = api.user().icebreakers
  const { showPrideTheme } = config.config.features
  return forkJoin([icebreakers.get$(), showPrideTheme ? icebreakers.pride.get$() : of({})]).pipe(
    withNetworkTimeout((answers) => answers.every(isRecord)),
    map(([usual, pride]) => ({
      icebreakersConfig: toIcebreakers(usual),
      icebreakersPrideConfig: toIcebreakers(pride),
    })),
  )
}

export const apiGetStickersConfig = () =>
  api.dialogs.config.stickers.get$().pipe(
    withNetworkTimeout((packs: StickerPacks) => isRecord(packs) && Object.values(packs).some(isFilled)),
    map((stickersConfig) => ({ stickersConfig })),
  )
