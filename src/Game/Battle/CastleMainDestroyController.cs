using Game.Effects;
using Game.Units;

namespace Game.Battle;

/// <summary>
/// Kills all enemy units when the main castle of an island is destroyed. Towers still shoot: the soldiers only cheer when
/// the last one is destroyed.
/// </summary>
public sealed class CastleMainDestroyController(SignalBus signalBus,
    ICharactersController charactersController) : IInitialize
{
    public void Initialize() => signalBus.Subscribe<SignalBuildingCastleMainDestroy>(signal => DestroyCastle(signal.Entity));

    private void DestroyCastle(GameEntity castle)
    {
        castle.Building.Object.Active = false;
        if (castle.CastleMainLevel.Data.VictoryFx is { } effect)
        {
            // As a child of the castle, it would be deactivated too.
            effect.SetParent(null, keepWorldPlace: true);
            effect.Active = true;
        }

        signalBus.Fire(new SignalPlaySoundFx(castle.CastleMainLevel.Data.SoundVictory));
        castle.IsDestroyed = true;
        foreach (var enemy in charactersController.Enemies.ToList())
            enemy.DeathSelf();
    }
}
