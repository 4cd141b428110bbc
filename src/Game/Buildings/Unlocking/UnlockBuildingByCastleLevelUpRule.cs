using Game.Saves;

namespace Game.Buildings;

/// <summary>Requires a player level, see <see cref="OcUnlockByCastleLevelUp"/>.</summary>
public sealed class UnlockBuildingByCastleLevelUpRule(IGameDataController gameDataController) : IUnlockBuildingRule
{
    public bool Match(BuildingView view) => !view.Entity.HasUnlockByCastleLevelUp || view.Level != 0
        || gameDataController.CurrentGameData.GetShownPlayerLevel() >= view.Entity.UnlockByCastleLevelUp.Data.RequiredLevel;
}
