export { default as localforage } from 'localforage';
