export { MonthlyReport as MonthlyStatistics } from './components/MonthlyReport'
