import { reloadAppAsync } from 'expo'

export const restartApplication = () => {
  reloadAppAsync()
}
