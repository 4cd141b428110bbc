/*
 * Signal that tells subscribers whether the game should be paused.
 */
namespace Game.World;

public readonly record struct SignalGamePause(bool Pause);
