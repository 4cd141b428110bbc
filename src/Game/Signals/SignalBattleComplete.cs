/*
 * Reports the end of a battle to subscribers, with its outcome.
 */
namespace Game.Signals;

public readonly record struct SignalBattleComplete(bool IsWin);
