using Game.Buildings;
using Game.Saves;
using Game.World;

namespace Game.Upgrades;

public interface IBuildingCharacterUpgradeAddedReactiveSystem : IWindowZoneSystem
{
    /// <summary>Sets whether a hero who enters the zone has to wait there.</summary>
    void BlockActivateTriggerZone(bool isBlocked);
}

/// <summary>
/// Handles the zone in which the hero is upgraded, and saves the level of its building: if it is built again elsewhere, it
/// starts at the level that it had before.
/// </summary>
public sealed class BuildingCharacterUpgradeAddedReactiveSystem(GameContext gameContext, IGameDataController gameDataController)
    : AWindowZoneSystem(gameContext, GameMatcher.BuildingCharacterUpgrade), IBuildingCharacterUpgradeAddedReactiveSystem
{
    private bool _isBlocked;

    public void BlockActivateTriggerZone(bool isBlocked) => _isBlocked = isBlocked;

    protected override TriggerZone? GetZone(GameEntity entity) => entity.BuildingCharacterUpgrade.Data.ActivateTriggerZone;

    protected override void Connect(GameEntity entity)
    {
        base.Connect(entity);
        GetZone(entity)?.IsReady = () => !_isBlocked;
    }

    protected override void SaveLevel(int level) => gameDataController.CurrentGameData.LastCharacterUpgradeLevel = level;
}
