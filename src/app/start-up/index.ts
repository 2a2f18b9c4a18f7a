import { LogBox } from 'react-native'
import { CrashReporter } from './crash-reporter'
import { installExceptionsHandler } from './exceptions-handler'
import { launchApplication } from './launch-application'

/** Runs when the script has loaded, before anything is rendered. */
LogBox.ignoreAllLogs()
installExceptionsHandler()
CrashReporter.start()
launchApplication()
