import { api } from '@/api/rest'
import { AnnalsEvents } from '@/core/analytics'
import { errorForLog } from '@/core/errors'

export interface ReportDetails {
  /** The reported person. Undefined if the report is about the application. */
  reportUserId?: string
  reportReason: string
  reportComment: string
  content?: string
}

/** Sends a report to the server. Resolves with true after a success, and with false after an error. */
export const sendReport = async (report: ReportDetails) => {
  try {
    await api.annals(AnnalsEvents.ReportUser).post(report)
    return true
  } catch (error) {
    console.warn('[Report] failed', errorForLog(error))
    return false
  }
}
