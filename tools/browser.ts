import { execFileSync } from 'node:child_process'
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

const run = (command: string, ...args: string[]) => execFileSync(command, args, { stdio: 'inherit' })

const installPackage = () => {
  run('apt-get', 'update')
  run('apt-get', 'install', '-y', 'chromium')
}

/** Fetches a browser where there is none: Debian's package when it can be installed, else the test tool's own. */
export const ensureBrowser = () => {
  if (findBrowser()) return
  try {
    installPackage()
  } catch {
    run('playwright', 'install', 'chromium')
  }
}
