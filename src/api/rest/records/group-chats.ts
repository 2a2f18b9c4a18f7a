export interface RpcRequest {
  jsonrpc: '2.0'
  method: string
  params: object
  id: string
}

/** Holds `result` or `error`. */
export interface RpcAnswer {
  id: string
  result?: unknown
  error?: { code: number; message: string }
}

export interface UploadedGroupFile {
  hash: string
}

export type GroupType = 'pride' | 'blogger' | 'common'

export interface JoinableGroup {
  groupId: string
  name: string
  thumbnail: string
  meta: { type: GroupType }
}

export interface GroupMember {
  userId: string
  name: string
  age?: number
  isVerified?: boolean
  thumbnail?: { baseName: string; mediaType: string }
  pronouns?: string[]
  picture?: string
}

export interface GroupMessageReport {
  senderId: string
  reason: string
  text: string
  references: object[]
}
