namespace Game.World;

/// <summary>Raised when the last enemy is defeated, or when the hero has died.</summary>
/// <param name="IsWin">False if the hero has died. He respawns, and the battle continues.</param>
public readonly record struct SignalBattleComplete(bool IsWin);

public static class BattleSignals
{
    /// <summary>Calls back when the battle is won.</summary>
    public static IDisposable OnVictory(this SignalBus signalBus, Action call) =>
        signalBus.Subscribe<SignalBattleComplete>(battle =>
        {
            if (battle.IsWin)
                call();
        });
}
