using Game.App;
using R3;

namespace Game.Buildings;

public interface IUpgradeTriggerZoneInitializeSystem
{
    /// <summary>Raised when a building has reached a new level and all upgrade zones have been updated.</summary>
    Observable<BuildingView> CheckShowTriggerZone { get; }
}

/// <summary>
/// Updates all upgrade zones when a building reaches a new level, since other buildings may require it, and announces the
/// upgrades that have become possible.
/// </summary>
public sealed class UpgradeTriggerZoneInitializeSystem(SignalBus signalBus, IBuildingsProvider buildingsProvider,
    IUpgradeTriggerZoneAddedReactiveSystem upgradeZones, ISceneController sceneController)
    : IUpgradeTriggerZoneInitializeSystem, IInitializeSystem
{
    private readonly Subject<BuildingView> _checkShowTriggerZone = new();

    public Observable<BuildingView> CheckShowTriggerZone => _checkShowTriggerZone;

    public void Initialize()
    {
        if (!sceneController.IsTravelLevel)
            signalBus.Subscribe<SignalBuildingLevelUp>(UpdateZones);
    }

    private void UpdateZones(SignalBuildingLevelUp signal)
    {
        using (buildingsProvider.GetUpgradeTriggerEntities(out var entities))
        {
            foreach (var entity in entities)
            {
                if (entity.Building is { IsEnemy: false, Level: > 0 }
                    && upgradeZones.CanUpgrade(entity))
                {
                    UpdateZone(entity, signal.IsRestore);
                }
            }
        }

        _checkShowTriggerZone.OnNext(signal.Building);
    }

    private void UpdateZone(GameEntity entity, bool isRestore)
    {
        var trigger = entity.UpgradeTrigger.Data;
        if (trigger.AutoUpgrade)
        {
            if (!trigger.HasAutoUpgradeProcess)
                signalBus.Fire(new SignalUpgradeAvailable(entity, isRestore));
            return;
        }

        if (trigger.UpgradeTriggerZone is not { } zone)
            return;

        var wasShown = zone.Object.Active;
        upgradeZones.CheckShowTriggerZone(entity);
        if (zone.Object.Active && !wasShown && !isRestore)
            signalBus.Fire(new SignalUpgradeAvailable(entity, IsDataRestore: false));
    }
}
