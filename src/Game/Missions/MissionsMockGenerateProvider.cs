using System.Globalization;
using Game.Battle;
using Game.Buildings;
using Game.Tables;
using Game.Units;
using Game.World;

namespace Game.Missions;

/// <inheritdoc/>
public sealed class MissionsMockGenerateProvider(GameData gameData, ISceneController sceneController,
    IBuildingsProvider buildingsProvider, ICharactersController charactersController, NextLevelGift gift)
    : IMissionsMockGenerateProvider
{
    /// <summary>Stands among required buildings for the level of the player.</summary>
    public const string CHARACTER_LEVEL_BUILDING_ID = "CharacterLevel";

    private const string BUILDING_ICON = "pf_ui_house_outlined";
    private const string LEVEL_ICON = "pf_ui_icon_star_xp_outlined";
    private const string UNLOCK_ICON = "pf_ui_icon_tree_outlined";

    public MissionData? GetMockMissionDataForBuildBuilding(string requiredId, int requiredLevel,
        MissionData originalMissionData)
    {
        if (requiredLevel <= 0)
            return InsteadOf(originalMissionData, MissionTypes.BuildBuildingX, requiredId, "", BUILDING_ICON);
        if (!IsPlayerLevel(requiredId))
        {
            return InsteadOf(originalMissionData, MissionTypes.UpgradeBuildingXToLevelY, requiredId, Text(requiredLevel),
                LEVEL_ICON);
        }

        // Islands that give experience lead to the next level by themselves.
        var reward = gameData.GetDataBase<IslandsData>().GetRewardByStarsCount(sceneController.CurrentLevelIndex, 3);
        if (reward.Any(static amount => amount.Currency is { IsXp: true }))
            return InsteadOf(originalMissionData, MissionTypes.GetLevelX, Text(requiredLevel), "", LEVEL_ICON);
        if (GetNearestBuildOrUpgradeBuildingMockMission() is { } nearest)
            return nearest;
        gift.Give();
        return null;
    }

    public MissionData? GetMockMissionDataForBuildUpgrade(MissionData originalMissionData,
        RequiredBuildingData requiredBuildingData)
    {
        var isBuilt = buildingsProvider.GetBuildingViewById(requiredBuildingData.BuildingId) is { Level: > 0 };
        return GetMockMissionDataForBuildBuilding(requiredBuildingData.BuildingId,
            isBuilt ? requiredBuildingData.Level : 0, originalMissionData);
    }

    public MissionData GetMockMissionDataForUnlockBuildingByDestroyResource(MissionData originalMissionData) => InsteadOf(
        originalMissionData, MissionTypes.UnlockBuildingByDestroyResourceX, originalMissionData.ParamX, "", UNLOCK_ICON);

    /// <summary>The castle carries the level of the player: nobody can pay for it.</summary>
    private bool IsPlayerLevel(string id) => id == CHARACTER_LEVEL_BUILDING_ID
        || buildingsProvider.GetCharacterLevelEntity()?.BuildingView.BuildingView.BuildingData.Id == id;

    private MissionData? GetNearestBuildOrUpgradeBuildingMockMission()
    {
        if (charactersController.PlayerMain is not { } hero || buildingsProvider.GetNearestBuildOrUpgradeBuilding(
                hero.Transform.Position, out var isLastBuild) is not { } entity)
            return null;
        var building = entity.BuildingView.BuildingView;
        return isLastBuild
            ? InsteadOf(new MissionData(), MissionTypes.BuildBuildingX, building.BuildingData.Id, "", BUILDING_ICON)
            : InsteadOf(new MissionData(), MissionTypes.UpgradeBuildingXToLevelY, building.BuildingData.Id,
                Text(building.Level + 1), LEVEL_ICON);
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static MissionData InsteadOf(MissionData original, string type, string x, string y, string icon) => new()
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
