import { api } from '@/api/rest'
import { AnnalsEvents } from '@/core/analytics'
import { errorForLog } from '@/core/errors'

export interface ReportDetails {
  /** Missing when it is about the application. */
  reportUserId?: string
  reportReason: string
  reportComment: string
  content?: string
}

/** Tells whether it was received. */
export const sendReport = async (report: ReportDetails) => {
  try {
    await api.annals(AnnalsEvents.ReportUser).post(report)
    return true
  } catch (error) {
    console.warn('[Report] failed', errorForLog(error))
    return false
  }
}
