using Game.Saves;
using Game.World;

namespace Game.Buildings;

/// <summary>Requires a player level, see <see cref="OcUnlockByCastleLevelUp"/>.</summary>
public sealed class UnlockBuildingByCastleLevelUpRule(IPlayerService playerService, IGameDataController gameDataController)
    : IUnlockBuildingRule
{
    public bool Match(BuildingView view) => !view.Entity.HasUnlockByCastleLevelUp || view.Level != 0
        || gameDataController.CurrentGameData.GetShownPlayerLevel(playerService.Player.Level.CurrentValue)
            >= view.Entity.UnlockByCastleLevelUp.Data.RequiredLevel;
}
