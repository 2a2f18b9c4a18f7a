export { OrderedInitActionsService } from './ordered-init-actions-service'
