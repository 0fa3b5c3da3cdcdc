import { carParameters } from '../common/cars/carParameters';

const rearBrake = carParameters.filter(([field]) => field === 'rear_brake_type');

/** The rows of the parameter view: what the parameters page lists, but with the brakes side by side. */
export const parameters = carParameters.flatMap((row) => {
  if (row[0] === 'rear_brake_type') return [];
  return row[0] === 'front_brake_type' ? [row, ...rearBrake] : [row];
});
