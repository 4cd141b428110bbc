using Game.Buildings;
using Game.Saves;
using Game.World;
using R3;

namespace Game.Upgrades;

public interface IBuildingCharacterUpgradeAddedReactiveSystem : IWindowZoneSystem
{
    /// <summary>Sets whether the zone ignores a hero who enters it.</summary>
    void BlockActivateTriggerZone(bool value);
}

/// <summary>
/// Handles the zone in which the hero is upgraded, and saves the level of its building: if it is built again elsewhere, it
/// starts at the level that it had before.
/// </summary>
public sealed class BuildingCharacterUpgradeAddedReactiveSystem(GameContext context, IGameDataController gameDataController)
    : AWindowZoneSystem(context, GameMatcher.BuildingCharacterUpgrade), IBuildingCharacterUpgradeAddedReactiveSystem
{
    private bool _isBlocked;
    private TriggerZone? _ignored;

    public override Observable<GameEntity> OnActivateZone => base.OnActivateZone.Where(entity =>
    {
        _ignored = _isBlocked ? GetZone(entity) : null;
        return !_isBlocked;
    });

    public void BlockActivateTriggerZone(bool value)
    {
        _isBlocked = value;
        if (value)
            return;
        // The hero may still stand there, and would wait for ever.
        _ignored?.Repeat();
        _ignored = null;
    }

    protected override TriggerZone? GetZone(GameEntity entity) => entity.BuildingCharacterUpgrade.Data.ActivateTriggerZone;

    protected override void SaveLevel(int level) => gameDataController.CurrentGameData.LastCharacterUpgradeLevel = level;
}
