/*
 * Holds back only buildings that have the component and are still at level 0; for others the rule
 * matches, so a building that already stands isn't locked by it.
 */
using Game.Saves;
using Game.World;

namespace Game.Buildings;

/// <summary>Requires a player level, see <see cref="OcUnlockByCastleLevelUp"/>.</summary>
public sealed class UnlockBuildingByCastleLevelUpRule(IPlayerService playerService, IGameDataController gameDataController)
    : IUnlockBuildingRule
{
    public bool Match(BuildingView view)
    {
        if (!view.Entity.HasUnlockByCastleLevelUp || view.Level != 0)
            return true;

        var playerLevel =
            gameDataController.CurrentGameData.GetShownPlayerLevel(playerService.Player.Level.CurrentValue);
        return playerLevel >= view.Entity.UnlockByCastleLevelUp.Data.RequiredLevel;
    }
}
