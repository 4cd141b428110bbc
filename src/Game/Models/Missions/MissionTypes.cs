/*
 * Holds the names by which missions are told apart, and for each name the kinds of its parameters
 * in order. The mission classes state the same pair in their Kind attributes, so a change to a
 * name or a parameter list has to be made in both places.
 */
using Game.Settings.Reading;

namespace Game.Models.Missions;

/// <summary>The kinds of missions by the names that the tables use, and what their parameters are.</summary>
public static class MissionTypes
{
    /// <summary>
    /// Constants, because attribute arguments must be known at compile time. Some Kind attributes
    /// repeat the text instead, such as the one for Complete_X_Missions: changing the constant
    /// doesn't change those.
    /// </summary>
    public const string AttackXTimes = "Attack_X_Times";
    public const string BuildBuildingX = "BuildBuilding_X";
    public const string CompleteXMissions = "Complete_X_Missions";
    public const string DefeatXEnemies = "Defeat_X_Enemies";
    public const string DestroyXEnemyUnitsFromBallista = "Destroy_X_Enemy_Units_From_Ballista";
    public const string DummyMission = "DummyMission";
    public const string GameLaunch = "GameLaunch";
    public const string GetLevelX = "GetLevel_X";
    public const string GetXResOfTypeY = "Get_X_ResOfType_Y";
    public const string GetXResOfTypeYFromZ = "Get_X_ResOfType_Y_From_Z";
    public const string GetXResOfTypeYTutorial = "Get_X_ResOfType_Y_Tutorial";
    public const string GotoIslandX = "GotoIsland_X";
    public const string MergeEquipmentXTimes = "MergeEquipment_X_Times";
    public const string PickupInteractiveObjectX = "Pickup_Interactive_Object_X";
    public const string SpendXResOfTypeYInZ = "Spend_X_ResOfType_Y_In_Z";
    public const string SpendXResOfTypeYInZTutorial = "Spend_X_ResOfType_Y_In_Z_Tutorial";
    public const string UnlockBuildingByDestroyResourceX = "UnlockBuildingByDestroyResource_X";
    public const string UpgradeBuildingXToLevelY = "UpgradeBuilding_X_ToLevel_Y";
    public const string UpgradeEquipmentXTimes = "UpgradeEquipment_X_Times";
    public const string WinBattleXTimes = "WinBattle_X_Times";
    public const string WinXBattles = "Win_X_Battles";

    /// <summary>
    /// Position matters: the first entry belongs to X, the second to Y, the third to Z.
    /// Get_X_ResOfType_Y thus takes a number, then a currency, while UpgradeBuilding_X_ToLevel_Y
    /// takes a building, then a number. An empty list means no parameters. Keys are compared
    /// exactly, case included, and an unknown name makes the indexer throw. Writing a key twice
    /// raises no error here: the later list replaces the earlier one.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, To[]> Parameters = new Dictionary<string, To[]>
    {
        [AttackXTimes] = [To.Number],
        [BuildBuildingX] = [To.Building],
        [CompleteXMissions] = [To.Number],
        [DefeatXEnemies] = [To.Number],
        [DestroyXEnemyUnitsFromBallista] = [To.Number],
        [DummyMission] = [],
        [GameLaunch] = [To.Number],
        [GetLevelX] = [To.Number],
        [GetXResOfTypeY] = [To.Number, To.Currency],
        [GetXResOfTypeYFromZ] = [To.Number, To.Currency, To.Building],
        [GetXResOfTypeYTutorial] = [To.Number, To.Currency],
        [GotoIslandX] = [To.Number],
        [MergeEquipmentXTimes] = [To.Number],
        ["Open_X_Chests"] = [To.Number],
        // The object's name in the scene is the key of its text as well.
        [PickupInteractiveObjectX] = [To.Text],
        [SpendXResOfTypeYInZ] = [To.Number, To.Currency, To.Building],
        [SpendXResOfTypeYInZTutorial] = [To.Number, To.Currency, To.Building],
        [UnlockBuildingByDestroyResourceX] = [To.Building],
        [UpgradeBuildingXToLevelY] = [To.Building, To.Number],
        [UpgradeEquipmentXTimes] = [To.Number],
        ["UpgradeSequence_X_ToLevel_Y"] = [To.Technology, To.Number],
        ["UpgradeSkill_X_ToLevel_Y"] = [To.UpgradeLine, To.Number],
        [WinBattleXTimes] = [To.Number],
        [WinXBattles] = [To.Number],
    };
}
