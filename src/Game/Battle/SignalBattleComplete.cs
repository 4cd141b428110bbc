namespace Game.Battle;

public readonly record struct SignalBattleComplete(bool IsWin);
