using Game.Effects;
using Game.Saves;
using Game.Tables;
using Game.World;
using Utils;

namespace Game.Buildings;

/// <summary>
/// Starts paid upgrades one after the other, so that the player sees each of them. The one that was paid last comes first,
/// since the hero is still standing there.
/// </summary>
public sealed class UpgradeQueue(SignalBus signalBus, GameData gameData,
    ICameraHighlightController cameraHighlightController) : IInitialize
{
    private readonly List<(GameEntity Entity, Action RemovePayment)> _waiting = [];
    private GameEntity? _current;
    private bool _isLevelPrepared;

    public void Initialize()
    {
        signalBus.Subscribe<SignalLevelPrepareComplete>(() =>
        {
            _isLevelPrepared = true;
            StartNext();
        });
        // Also fired for upgrades that weren't started here. They don't end the current one.
        signalBus.Subscribe<SignalBuildingUpgrade>(signal =>
            cameraHighlightController.WaitBuildingHighlightComplete(() => Finish(signal.BuildingView.Entity)));
    }

    /// <param name="removePayment">
    /// Removes the payment from the saved game. Called when the upgrade starts, so that it isn't lost if the player quits
    /// before.
    /// </param>
    public void Add(GameEntity entity, Action removePayment)
    {
        if (IsWaiting(entity))
            return;
        _waiting.Add((entity, removePayment));
        StartNext();
    }

    public bool IsWaiting(GameEntity entity) => _waiting.Exists(upgrade => upgrade.Entity == entity);

    private void Finish(GameEntity finished)
    {
        if (_current == finished)
            _current = null;
        StartNext();
    }

    private void StartNext()
    {
        if (!_isLevelPrepared || _current is not null || _waiting.Count == 0)
            return;
        var (entity, removePayment) = _waiting[^1];
        _current = entity;
        _waiting.RemoveAtLast();
        removePayment();
        signalBus.Fire<SignalSaveGame>();
        signalBus.Fire(new SignalStartBuildingUpgrade(entity, DisableEffects: false));
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundBuildingUpgrade));
    }
}
