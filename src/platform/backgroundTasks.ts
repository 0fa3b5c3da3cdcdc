// The system may start the app without a view, for a task alone: those that run in the background have to be known then.
import './location';
