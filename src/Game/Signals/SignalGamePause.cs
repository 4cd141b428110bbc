/*
 * Serves for both pausing and resuming the game, depending on its flag.
 */
namespace Game.Signals;

public readonly record struct SignalGamePause(bool Pause);
