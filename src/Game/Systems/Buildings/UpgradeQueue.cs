/*
 * Runs building upgrades one at a time. Add starts an upgrade at once if it is alone in the list,
 * and a running one stays listed until SignalBuildingUpgrade and the camera highlight are both
 * done. Only then does StartNext remove it and start another.
 */
using Engine.Composition;
using Game.Controllers.Cameras;
using Game.Settings;
using Game.Settings.Tables;
using Game.Signals;

namespace Game.Systems.Buildings;

/// <summary>Lets paid upgrades happen one after the other, each with the player's whole attention.</summary>
public sealed class UpgradeQueue(SignalBus signalBus, GameData gameData,
    ICameraHighlightController cameraHighlightController) : IInitialize
{
    private readonly List<GameEntity> _upgrades = [];

    public void Initialize() => signalBus.Subscribe<SignalBuildingUpgrade>(signal =>
        cameraHighlightController.WaitBuildingHighlightComplete(() => StartNext(signal.BuildingView.Entity)));

    public void Add(GameEntity entity)
    {
        if (!_upgrades.Contains(entity))
            _upgrades.Add(entity);
        if (_upgrades.Count == 1)
            Start(entity);
    }

    private void StartNext(GameEntity finished)
    {
        _upgrades.Remove(finished);
        // The latest addition goes first: with A finished and B and C waiting, C starts and B
        // stays.
        if (_upgrades.Count > 0)
            Start(_upgrades[^1]);
    }

    private void Start(GameEntity entity)
    {
        signalBus.Fire<SignalSaveGame>();
        signalBus.Fire(new SignalStartBuildingUpgrade(entity, DisableEffects: false));
        signalBus.Fire(new SignalPlaySoundFx(gameData.GetDataBase<SoundData>()?.SoundBuildingUpgrade));
    }
}
