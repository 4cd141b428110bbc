namespace Game.Battle;

/// <summary>The last enemy is beaten, or the hero has fallen.</summary>
/// <param name="IsWin">False when the hero has fallen: he comes back, and the battle goes on.</param>
public readonly record struct SignalBattleComplete(bool IsWin);
