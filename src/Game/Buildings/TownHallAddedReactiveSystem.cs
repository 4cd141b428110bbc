/*
 * Tells the shared window zone logic which trigger zone belongs to a town hall, possibly none, and
 * where its level is kept.
 */
using Game.Saves;
using Game.World;

namespace Game.Buildings;

public interface ITownHallAddedReactiveSystem : IWindowZoneSystem;

/// <summary>Handles the zone of the town hall.</summary>
public sealed class TownHallAddedReactiveSystem(GameContext gameContext, IGameDataController gameDataController)
    : AWindowZoneSystem(gameContext, GameMatcher.TownHall), ITownHallAddedReactiveSystem
{
    protected override TriggerZone? GetZone(GameEntity entity) => entity.TownHall.Data.ActivateTriggerZone;

    /// <summary>
    /// There is one value for the whole game, so the latest call wins.
    /// </summary>
    protected override void SaveLevel(int level) => gameDataController.CurrentGameData.LastTownHallLevel = level;
}
