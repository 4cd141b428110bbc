using Game.Effects;
using Game.Units;

namespace Game.Battle;

/// <summary>
/// Where the main castle of an island falls, all enemies fall with it. Towers shoot on: the soldiers cheer when the last one
/// is down.
/// </summary>
public sealed class CastleMainDestroyController(SignalBus signalBus,
    ICharactersController charactersController) : IInitialize
{
    public void Initialize() => signalBus.Subscribe<SignalBuildingCastleMainDestroy>(signal => Fall(signal.Entity));

    private void Fall(GameEntity castle)
    {
        castle.BuildingView.BuildingView.Object.Active = false;
        if (castle.CastleMainLevel.Data.VictoryFx is { } effect)
        {
            // It would go with the castle.
            effect.SetParent(null, keepWorldPlace: true);
            effect.Active = true;
        }

        signalBus.Fire(new SignalPlaySoundFx(castle.CastleMainLevel.Data.SoundVictory));
        castle.IsDestroyed = true;
        foreach (var enemy in charactersController.Enemies.ToList())
            enemy.DeathSelf();
    }
}
