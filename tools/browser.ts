import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome']
const macApplications = ['Chromium', 'Google Chrome'].map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`)

/** The Chromium or Chrome of this computer; CHROMIUM_PATH names another one. */
export const findBrowser = () => {
  const folders = String(process.env.PATH).split(delimiter)
  const onPath = names.flatMap((name) => folders.map((folder) => join(folder, name)))
  return [process.env.CHROMIUM_PATH ?? '', ...onPath, ...macApplications].find((path) => path && existsSync(path))
}

/** Fetches a browser where there is none: Debian's package when it can be installed, else the test tool's own. */
export const ensureBrowser = () => {
  const run = (command: string, ...args: string[]) => spawnSync(command, args, { stdio: 'inherit' }).status === 0
  if (findBrowser()) return
  const isInstalled = run('apt-get', 'update') && run('apt-get', 'install', '-y', 'chromium')
  if (!isInstalled) run('playwright', 'install', 'chromium') // when this fails, too, the tests tell
}
