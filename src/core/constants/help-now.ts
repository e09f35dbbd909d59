/** What somebody hears whose answers on their mood are severe. It holds in every country. */
export const HELP_NOW = 'If you are in danger or think of ending your life, please call your local emergency number now';
