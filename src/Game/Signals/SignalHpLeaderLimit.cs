/*
 * Reports the leader's health limit, with a flag for critical damage.
 */
namespace Game.Signals;

public readonly record struct SignalHpLeaderLimit(bool IsCriticalDamage);
