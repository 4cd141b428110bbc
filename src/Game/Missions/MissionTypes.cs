/*
 * Holds the type strings that rows are compared with, as constants so that they can stand in
 * patterns and switch cases. The controller also stores a mission's type with its saved progress,
 * so a changed value no longer matches older saved games.
 */
namespace Game.Missions;

/// <summary>Names of the mission types that the code refers to, as in the tables.</summary>
public static class MissionTypes
{
    public const string BuildBuildingX = "BuildBuilding_X";
    /// <summary>
    /// ParamX of the row holds the building id and ParamY the level as text, for example "3".
    /// </summary>
    public const string UpgradeBuildingXToLevelY = "UpgradeBuilding_X_ToLevel_Y";
    /// <summary>
    /// The level is in ParamX here, as this type has no second parameter.
    /// </summary>
    public const string GetLevelX = "GetLevel_X";
    public const string UnlockBuildingByDestroyResourceX = "UnlockBuildingByDestroyResource_X";
    /// <summary>
    /// Comparisons are exact, so code that means the tutorial variant as well has to name both.
    /// </summary>
    public const string GetXResOfTypeY = "Get_X_ResOfType_Y";
    public const string GetXResOfTypeYTutorial = "Get_X_ResOfType_Y_Tutorial";
    public const string GetXResOfTypeYFromZ = "Get_X_ResOfType_Y_From_Z";
    public const string SpendXResOfTypeYInZ = "Spend_X_ResOfType_Y_In_Z";
    public const string SpendXResOfTypeYInZTutorial = "Spend_X_ResOfType_Y_In_Z_Tutorial";
    public const string PickupInteractiveObjectX = "Pickup_Interactive_Object_X";
    public const string UpgradeSkillXToLevelY = "UpgradeSkill_X_ToLevel_Y";
    public const string UpgradeSequenceXToLevelY = "UpgradeSequence_X_ToLevel_Y";
    public const string OpenXChests = "Open_X_Chests";
    public const string UpgradeEquipmentXTimes = "UpgradeEquipment_X_Times";
    public const string MergeEquipmentXTimes = "MergeEquipment_X_Times";
    public const string GotoIslandX = "GotoIsland_X";
    public const string AttackXTimes = "Attack_X_Times";
    public const string WinBattleXTimes = "WinBattle_X_Times";
    public const string DestroyXEnemyUnitsFromBallista = "Destroy_X_Enemy_Units_From_Ballista";
    public const string CompleteXMissions = "Complete_X_Missions";
    public const string Celebrate = "Celebrate";
}
