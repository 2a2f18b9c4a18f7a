import { Subject } from 'rxjs'
import type { DailyReward } from '@/api/rest/records'

/** Emits a daily reward when the user has taken it. The 3D engine then loads the reward's item in advance. */
export const dailyRewardTaken$ = new Subject<DailyReward>()
