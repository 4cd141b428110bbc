namespace Game.Battle;

/// <summary>Reports whether the hero's health is critically low. Nothing raises this signal yet.</summary>
public readonly record struct SignalHpLeaderLimit(bool IsCriticalDamage);
