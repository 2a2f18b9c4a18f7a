import { fetchUserMediaAction, fetchUserMediaUseCase } from './use-cases/fetch-user-media'

export const mediaUseCases = [fetchUserMediaUseCase]

export const mediaActions = { fetchUserMedia: fetchUserMediaAction }
