import { Subject } from 'rxjs'
import type { DailyReward } from '@/api/rest/records'

/** For the 3D view, which loads ahead what the totem may wear now. */
export const dailyRewardTaken$ = new Subject<DailyReward>()
