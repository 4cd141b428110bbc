/*
 * Builds substitute rows that lead the player to whatever blocks a mission. An upgrade request is
 * first reduced to a building id and a level, and then becomes a mission to build, to upgrade or
 * to gain a level. For the player level, the island's experience is tried first, then the nearest
 * building that can be built or upgraded, and finally a gift of experience.
 */
using System.Globalization;
using Game.App;
using Game.Buildings;
using Game.Tables;
using Game.Units;
using Game.World;

namespace Game.Missions;

/// <inheritdoc/>
public sealed class MissionsMockGenerateProvider(
    GameData gameData,
    ISceneController sceneController,
    IBuildingsProvider buildingsProvider,
    ICharactersController charactersController,
    NextLevelGift nextLevelGift)
    : IMissionsMockGenerateProvider
{
    /// <summary>Id of the player level in lists of required buildings.</summary>
    public const string CHARACTER_LEVEL_BUILDING_ID = "CharacterLevel";

    /// <summary>Stars of an island on which the player has won everything.</summary>
    private const int ALL_STARS = 3;

    private const string BUILDING_ICON = "pf_ui_house_outlined";
    private const string LEVEL_ICON = "pf_ui_icon_star_xp_outlined";
    private const string UNLOCK_ICON = "pf_ui_icon_tree_outlined";

    public MissionData? GetMockMissionDataForBuildBuilding(string requiredId, int requiredLevel,
        MissionData originalMissionData)
    {
        // A level of 0 stands for a building that has yet to be built, so no level is passed on.
        if (requiredLevel <= 0)
            return CreateReplacement(originalMissionData, MissionTypes.BuildBuildingX, requiredId, "", BUILDING_ICON);
        if (!IsPlayerLevel(requiredId))
        {
            return CreateReplacement(originalMissionData, MissionTypes.UpgradeBuildingXToLevelY, requiredId,
                ToText(requiredLevel), LEVEL_ICON);
        }

        // If the current island gives experience, the player can reach the level there.
        var islandReward = gameData.GetDataBase<IslandsData>()
            .GetRewardByStarsCount(sceneController.CurrentLevelIndex, ALL_STARS);
        if (islandReward.Any(static amount => amount.Currency is { IsXp: true }))
            return CreateReplacement(originalMissionData, MissionTypes.GetLevelX, ToText(requiredLevel), "", LEVEL_ICON);
        if (GetNearestBuildOrUpgradeBuildingMockMission() is { } nearest)
            return nearest;

        // Only the missing experience is added: if 100 is required and 70 is there, the gift is
        // 30. Null tells the caller that there is no substitute row.
        nextLevelGift.Give();
        return null;
    }

    public MissionData? GetMockMissionDataForBuildUpgrade(MissionData originalMissionData,
        RequiredBuildingData requiredBuildingData)
    {
        // An upgrade needs a standing building. For a required level of 3, an unbuilt one yields 0
        // and so a build mission, while one at level 1 yields an upgrade to 3.
        var isBuilt = buildingsProvider.GetBuildingViewById(requiredBuildingData.BuildingId) is { Level: > 0 };
        return GetMockMissionDataForBuildBuilding(requiredBuildingData.BuildingId,
            isBuilt ? requiredBuildingData.Level : 0, originalMissionData);
    }

    /// <summary>
    /// ParamX is kept, so the substitute refers to the same building as the original.
    /// </summary>
    public MissionData GetMockMissionDataForUnlockBuildingByDestroyResource(MissionData originalMissionData) => CreateReplacement(
        originalMissionData, MissionTypes.UnlockBuildingByDestroyResourceX, originalMissionData.ParamX, "", UNLOCK_ICON);

    /// <summary>Whether the id means the player's level, which can't be bought. The level of the castle is the same.</summary>
    private bool IsPlayerLevel(string id) => id == CHARACTER_LEVEL_BUILDING_ID
        || buildingsProvider.GetCharacterLevelEntity()?.Building.BuildingData.Id == id;

    private MissionData? GetNearestBuildOrUpgradeBuildingMockMission()
    {
        // Without a hero there is no position to measure from, and the caller goes on to the gift.
        if (charactersController.PlayerMain is not { } hero)
            return null;
        if (buildingsProvider.GetNearestBuildOrUpgradeBuilding(hero.Transform.Position, out var isNew) is not { } entity)
            return null;

        var building = entity.Building;
        // This mission stands on its own: the blank row means that number, arrow and automatic
        // collection aren't taken from the blocked mission. A building at level 2 gets the target
        // 3.
        return isNew
            ? CreateReplacement(new MissionData(), MissionTypes.BuildBuildingX, building.BuildingData.Id, "", BUILDING_ICON)
            : CreateReplacement(new MissionData(), MissionTypes.UpgradeBuildingXToLevelY, building.BuildingData.Id,
                ToText(building.Level + 1), LEVEL_ICON);
    }

    /// <summary>
    /// Parameters are parsed with the invariant culture elsewhere, so they have to be written with
    /// it too.
    /// </summary>
    private static string ToText(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Properties that aren't set here keep their defaults instead of the original's values.
    /// </summary>
    private static MissionData CreateReplacement(MissionData original, string type, string x, string y, string icon) => new()
    {
        Number = original.Number,
        ArrowType = original.ArrowType,
        AutoCollectReward = original.AutoCollectReward,
        MissionType = type,
        ParamX = x,
        ParamY = y,
        IconID = icon,
    };
}
