namespace Game.World;

/// <summary>Raised when the last enemy is defeated, or when the hero has died.</summary>
/// <param name="IsWin">False if the hero has died. He respawns, and the battle continues.</param>
public readonly record struct SignalBattleComplete(bool IsWin);
