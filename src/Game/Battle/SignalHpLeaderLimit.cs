namespace Game.Battle;

public readonly record struct SignalHpLeaderLimit(bool IsCriticalDamage);
