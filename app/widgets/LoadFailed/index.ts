export { LoadFailed, LoadRefused } from './LoadFailed';
