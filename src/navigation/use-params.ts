import { type RouteProp, useRoute } from '@react-navigation/native'

/** What the screen was opened with. Links and old callers may leave anything out. */
export const useParams = <Params extends object>(): Partial<Params> =>
  useRoute<RouteProp<Record<string, Partial<Params> | undefined>>>().params ?? {}
