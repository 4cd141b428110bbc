/*
 * Turns the start, completion and skipping of the current mission into reports on the signal bus.
 * Nothing is sent until Initialize has subscribed the three handlers to the missions controller.
 * Each handler builds its event from the mission it receives and reads the mission and level
 * numbers at that moment. Completion also adds a JSON snapshot of the player, which DescribePlayer
 * collects from the other controllers.
 */
using Game.App;
using Game.Buildings;
using Game.Equipment;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.Units;
using Game.World;
using Newtonsoft.Json;
using R3;

namespace Game.Missions;

/// <summary>Sends analytics events about missions, with the player's progress when one is complete.</summary>
public sealed class MissionAnalytics(
    SignalBus signalBus,
    IMissionsController missionsController,
    IGameDataController gameDataController,
    ISceneController sceneController,
    IBuildingsProvider buildingsProvider,
    ICharactersController charactersController,
    IInventoryItemsProvider inventoryItemsProvider,
    ISkinsController skinsController,
    IPlayerService playerService,
    GameData gameData) : IInitialize
{
    /// <summary>
    /// The saved index starts at 0 and the reported number at 1, so index 4 is sent as 5. It is
    /// read again for each report, so it depends on whether the index has already advanced when the
    /// event is raised.
    /// </summary>
    private (string, object) Number => ("mission_number", gameDataController.CurrentGameData.MissionIndex + 1);

    private (string, object) LevelNumber => ("level_num", sceneController.CurrentLevelIndexForAnalytics);

    public void Initialize()
    {
        missionsController.OnCurrentMissionChange.Subscribe(ReportStart);
        missionsController.OnCurrentMissionComplete.Subscribe(ReportCompletion);
        missionsController.OnCurrentMissionSkipped.Subscribe(ReportSkipped);
    }

    private void ReportStart(Mission mission)
    {
        // The parameters are joined with underscores, and empty ones keep their place: row 7 of
        // type T with only ParamX = 3 gives "7_T_3__".
        var type = mission.MissionData.GetAnalyticsParams();
        if (!mission.IsMockMission)
        {
            signalBus.Report("mission_started", ("mission_type", type), Number, LevelNumber);
        }
        else
        {
            signalBus.Report("mission_replaced", ("mission_type", mission.OriginalMissionParams),
                ("mission_type_second", type));
        }
    }

    private void ReportCompletion(Mission mission)
    {
        // Completing a replacement sends nothing, because the mission that it stands for still has
        // to be done.
        if (!mission.IsMockMission)
        {
            // In spite of its name, this event means that the mission is complete.
            signalBus.Report("mission_Failed", ("mission_type", mission.MissionData.GetAnalyticsParams()), Number,
                LevelNumber, ("mission_params", JsonConvert.SerializeObject(DescribePlayer())));
        }
    }

    private void ReportSkipped(Mission mission)
    {
        // A skipped replacement is reported under the mission that it replaced, unlike a start,
        // which sends both.
        var type = mission.IsMockMission ? mission.OriginalMissionParams : mission.MissionData.GetAnalyticsParams();
        signalBus.Report("mission_skipped", ("mission_type", type), Number, LevelNumber);
    }

    private Dictionary<string, object> DescribePlayer()
    {
        var state = new Dictionary<string, object>();
        foreach (var building in gameData.AnalyticsBuildingsForLevelComplete)
        {
            // A building without a view is left out of the snapshot, so a missing key is not the
            // same as level 0.
            if (buildingsProvider.GetBuildingViewById(building.Id) is { } view)
                state[building.Id] = view.Level;
        }

        // Without a main character the three player levels are absent, and the rest is still sent.
        if (charactersController.PlayerMain is { } hero)
        {
            state["player_attack_lvl"] = hero.GetUpgradeLevelByType(EUpgradeSequenceType.Damage);
            state["player_health_lvl"] = hero.GetUpgradeLevelByType(EUpgradeSequenceType.Health);
            state["player_axepower_lvl"] = hero.GetUpgradeLevelByType(EUpgradeSequenceType.ObjectsDamage);
        }

        state["general_lvl"] = playerService.Player.Level.CurrentValue;
        if (gameDataController.CurrentGameData.MissionAnalyticsData is { } analytics)
        {
            // MissionCounters increases this count when a travel is lost, the hero count when a
            // battle is lost, and the castle count when a battle is won.
            state["death_count"] = analytics.DeathCount;
            state["hero_death_count"] = analytics.HeroDeathCount;
            state["castle_count"] = analytics.CastleCount;
            state["castle_win"] = sceneController.CurrentLevelIndex;
            state["buildings"] = analytics.BuildingsBuilds;
            state["upgrades"] = analytics.BuildingsUpgrade;
        }

        state["equipped_items"] = inventoryItemsProvider.GetEquipItemsForAnalytics();
        state["skin"] = skinsController.GetCurrentSkinId();
        return state;
    }
}
