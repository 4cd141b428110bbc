using Game.Settings.Reading;

namespace Game.Models.Missions;

/// <summary>The kinds of missions by the names that the tables use, and what their parameters are.</summary>
public static class MissionTypes
{
    public const string GetXResOfTypeY = "Get_X_ResOfType_Y";
    public const string WinBattleXTimes = "WinBattle_X_Times";

    public static readonly IReadOnlyDictionary<string, To[]> Parameters = new Dictionary<string, To[]>
    {
        ["Attack_X_Times"] = [To.Number],
        ["BuildBuilding_X"] = [To.Building],
        ["Complete_X_Missions"] = [To.Number],
        ["Defeat_X_Enemies"] = [To.Number],
        ["Destroy_X_Enemy_Units_From_Ballista"] = [To.Number],
        ["DummyMission"] = [],
        ["GameLaunch"] = [To.Number],
        ["GetLevel_X"] = [To.Number],
        [GetXResOfTypeY] = [To.Number, To.Currency],
        ["Get_X_ResOfType_Y_From_Z"] = [To.Number, To.Currency, To.Building],
        ["Get_X_ResOfType_Y_Tutorial"] = [To.Number, To.Currency],
        ["GotoIsland_X"] = [To.Number],
        ["MergeEquipment_X_Times"] = [To.Number],
        ["Open_X_Chests"] = [To.Number],
        // The object's name in the scene is the key of its text as well.
        ["Pickup_Interactive_Object_X"] = [To.Text],
        ["Spend_X_ResOfType_Y_In_Z"] = [To.Number, To.Currency, To.Building],
        ["Spend_X_ResOfType_Y_In_Z_Tutorial"] = [To.Number, To.Currency, To.Building],
        ["UnlockBuildingByDestroyResource_X"] = [To.Building],
        ["UpgradeBuilding_X_ToLevel_Y"] = [To.Building, To.Number],
        ["UpgradeEquipment_X_Times"] = [To.Number],
        ["UpgradeSequence_X_ToLevel_Y"] = [To.Technology, To.Number],
        ["UpgradeSkill_X_ToLevel_Y"] = [To.UpgradeLine, To.Number],
        [WinBattleXTimes] = [To.Number],
        ["Win_X_Battles"] = [To.Number],
    };
}
