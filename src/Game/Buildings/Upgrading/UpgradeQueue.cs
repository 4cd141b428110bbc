using Game.Effects;
using Game.Saves;
using Game.Tables;
using Game.World;

namespace Game.Buildings;

/// <summary>
/// Lets paid upgrades happen one after the other, each with the player's whole attention. Where he has paid last he still
/// stands: that comes first.
/// </summary>
public sealed class UpgradeQueue(SignalBus signalBus, GameData gameData,
    ICameraHighlightController cameraHighlightController) : IInitialize
{
    private readonly List<(GameEntity Entity, Action HandOver)> _waiting = [];
    private GameEntity? _rising;
    private bool _isWatched;

    public void Initialize()
    {
        signalBus.Subscribe<SignalLevelPrepareComplete>(() =>
        {
            _isWatched = true;
            StartNext();
        });
        // Upgrades from elsewhere end here too: they leave room, but end none of ours.
        signalBus.Subscribe<SignalBuildingUpgrade>(signal =>
            cameraHighlightController.WaitBuildingHighlightComplete(() => Finish(signal.BuildingView.Entity)));
    }

    /// <param name="handOver">
    /// Takes the payment out of the saved game. Not before the building rises: whoever quits until then has paid.
    /// </param>
    public void Add(GameEntity entity, Action handOver)
    {
        if (IsWaiting(entity))
            return;
        _waiting.Add((entity, handOver));
        StartNext();
    }

    public bool IsWaiting(GameEntity entity) => _waiting.Exists(upgrade => upgrade.Entity == entity);

    private void Finish(GameEntity finished)
    {
        if (_rising == finished)
            _rising = null;
        StartNext();
    }

    private void StartNext()
    {
        if (!_isWatched || _rising is not null || _waiting.Count == 0)
            return;
        var (entity, handOver) = _waiting[^1];
        _rising = entity;
        _waiting.RemoveAt(_waiting.Count - 1);
        handOver();
        signalBus.Fire<SignalSaveGame>();
        signalBus.Fire(new SignalStartBuildingUpgrade(entity, DisableEffects: false));
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundBuildingUpgrade));
    }
}
