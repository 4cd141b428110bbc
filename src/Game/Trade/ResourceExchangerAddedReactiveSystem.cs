using Game.Buildings;
using Game.Saves;
using Game.World;

namespace Game.Trade;

public interface IResourceExchangerAddedReactiveSystem : IWindowZoneSystem;

/// <summary>
/// Handles the zone of the market, and saves its level: if it is built again elsewhere, it starts at the level that it had
/// before.
/// </summary>
public sealed class ResourceExchangerAddedReactiveSystem(GameContext gameContext, IGameDataController gameDataController)
    : AWindowZoneSystem(gameContext, GameMatcher.ResourceExchanger), IResourceExchangerAddedReactiveSystem
{
    protected override TriggerZone? GetZone(GameEntity entity) => entity.ResourceExchanger.Data.ActivateTriggerZone;

    protected override void SaveLevel(int level) => gameDataController.CurrentGameData.LastMarketLevel = level;
}
