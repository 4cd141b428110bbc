/*
 * Sets up the tutorial steps of the home island and hands them to the LessonBook in one call. A
 * step is tied to a mission number that FirstMission looks up in the game data, to earlier steps
 * that it requires, or to both. Building finds the views that steps point at by their Id, and
 * Amount makes the currency goals. A mission that can't be found costs one lesson and an error in
 * the log, while a building that can't be found makes AddTo throw.
 */
using Content.Definitions;
using Content.Screens;
using Game.Battle;
using Game.Buildings;
using Game.Guide;
using Game.Missions;
using Game.Tables;
using Game.Trade;
using Game.Units;
using Game.Upgrades;
using Game.Workshops;
using Utils;

namespace Content.Lessons;

/// <summary>The tutorial at home. Most lessons explain a type of mission when it comes up for the first time.</summary>
internal sealed class HomeLessons(Assets assets, IReadOnlyList<BuildingView> buildings, StartBattleTriggerZone harbour)
{
    /// <summary>Time after which a lesson that the player only has to read ends by itself, in seconds.</summary>
    private const float ReadingSeconds = 9;

    /// <summary>Seconds after which a lesson that isn't urgent ends by itself.</summary>
    private const float MaxLessonSeconds = 25;

    /// <summary>Mission number of lessons that are never shown.</summary>
    private const int NoMission = -1;

    /// <summary>
    /// Needs a scene and a list of buildings that are complete: the ids named here have to exist,
    /// and the components read from the stall, house, smith, sawmill and scales have to be present,
    /// since their members are used straight away. A missing one stops the method before any lesson
    /// is added.
    /// </summary>
    public void AddTo(Scene scene)
    {
        var stall = Building("BuildingStall1");
        var house = Building("BuildingHouse1");
        var smith = Building("BuildingWeaponsmith");
        var scales = Building("BuildingScales");

        // Steps that others require are made before the list, because RequiredSteps holds the step
        // objects themselves. The same object has to be passed to AddTo below; a second call of
        // BuildLesson would make a different step.
        var smithyLesson = BuildLesson("smithy", smith);
        var recruitsLesson = BuildLesson("recruits", Building("BuildingBarracks1"), "lesson_recruits");
        // Has no mission of its own and is tied to the recruits lesson instead. The sail lesson
        // requires this one in turn, so the chain is recruits, hire, sail.
        var hireLesson = new TsSquadPlayerActivate
        {
            StepName = "hire",
            Caption = "lesson_hire",
            RequiredSteps = [recruitsLesson],
            CountTargetCharacters = 3,
            CanUseOtherCharacterType = true,
            ShouldCheckOnActivate = true,
            AutocompleteTime = ReadingSeconds,
        };
        // Gets no caption, like the smithy lesson. The market lesson requires it.
        var scalesLesson = BuildLesson("scales", scales);

        // The mission numbers are looked up while these arguments are built, so the game data has
        // to be available by now, and a later change to the missions wouldn't reach the steps.
        LessonBook.AddTo(scene,
            new TsCheckCurrency
            {
                StepName = "harvest",
                MissionNumber = FirstMission(MissionTypes.GetXResOfTypeYTutorial, "Wood"),
                Caption = "lesson_harvest",
                Currency = Amount("Wood", 6),
                CountOnPickup = true,
            },
            BuildLesson("build", stall, "lesson_build"),
            new TsTriggerZoneActivate
            {
                StepName = "sell",
                MissionNumber = FirstMission(MissionTypes.SpendXResOfTypeYInZTutorial, "Wood"),
                Caption = "lesson_sell",
                TriggerZone = stall.Get<OcTradeTent>()!.CollectTriggerZone,
            },
            new TsCheckCurrency
            {
                StepName = "collect",
                MissionNumber = FirstMission(MissionTypes.GetXResOfTypeY, GameData.REGULAR_COINS),
                Caption = "lesson_collect",
                Currency = Amount(GameData.REGULAR_COINS, 1),
                CountOnPickup = true,
            },
            new TsShowUiHelp
            {
                StepName = "search",
                MissionNumber = FirstMission(MissionTypes.BuildBuildingX, "BuildingOrchard1"),
                View = Hints.SearchHelp,
                AutocompleteTime = ReadingSeconds,
            },
            new TsBuildLevel
            {
                StepName = "upgrade",
                MissionNumber = FirstMission(MissionTypes.UpgradeBuildingXToLevelY, "BuildingHouse1"),
                Caption = "lesson_upgrade",
                BuildingView = house,
                RequiredLevel = 2,
                TargetForIndicator = house.Get<OcUpgradeTrigger>()!.UpgradeTriggerZone!.Transform,
            },
            smithyLesson,
            new TsUnitUpgrade
            {
                StepName = "train",
                Caption = "lesson_train",
                RequiredSteps = [smithyLesson],
                ShouldCheckOnActivate = true,
                AutocompleteTime = MaxLessonSeconds,
                TargetForIndicator = smith.Get<OcCharacterUpgrade>()!.ActivateTriggerZone!.Transform,
            },
            recruitsLesson,
            hireLesson,
            new TsBattleActivate
            {
                StepName = "sail",
                MissionNumber = FirstMission(MissionTypes.AttackXTimes),
                RequiredSteps = [hireLesson],
                Caption = "lesson_sail",
                IsTravel = true,
                TargetIndicator = harbour.TriggerZone.Transform,
            },
            new TsCheckCurrency
            {
                StepName = "mine",
                MissionNumber = FirstMission(MissionTypes.GetXResOfTypeY, "Stone"),
                Caption = "lesson_mine",
                Currency = Amount("Stone", 1),
                CountOnPickup = true,
            },
            new TsTriggerZoneActivate
            {
                StepName = "saw",
                MissionNumber = FirstMission(MissionTypes.GetXResOfTypeY, "Plank"),
                Caption = "lesson_saw",
                TriggerZone = Building("BuildingSawmill").Get<OcResourceConverter>()!.DropTriggerZone,
            },
            HarvestLesson("shear", "BuildingShepherd", Animal("Sheep")),
            HarvestLesson("fish", "BuildingFisher", Animal("Shoal")),
            scalesLesson,
            new TsCheckMarketSell
            {
                StepName = "market",
                Caption = "lesson_market",
                RequiredSteps = [scalesLesson],
                AutocompleteTime = MaxLessonSeconds,
                Currency = Amount("Wood", 1),
                TargetForIndicator = scales.Get<OcCurrenciesExchange>()!.Component.triggerZone.Transform,
            });

        // Looks up the animal by its name in the scene's roots. A name that isn't there fails here
        // and not when the lesson begins.
        CollectedResource Animal(string name) => scene.Roots.GetByName(name)!.Get<CollectedResource>()!;
    }

    /// <summary>
    /// Takes the mission from the building's own Id, so the lesson and the mission can't point at
    /// different buildings.
    /// </summary>
    private TsBuildBuilding BuildLesson(string step, BuildingView building, string caption = "") => new()
    {
        StepName = step,
        MissionNumber = FirstMission(MissionTypes.BuildBuildingX, building.BuildingData.Id),
        Caption = caption,
        BuildingView = building,
    };

    /// <summary>
    /// A lesson that explains how to harvest an animal. It belongs to the mission to build the hut whose workers will do it
    /// later.
    /// </summary>
    private TsTakeCollectedResource HarvestLesson(string step, string hut, CollectedResource animal) => new()
    {
        StepName = step,
        MissionNumber = FirstMission(MissionTypes.BuildBuildingX, hut),
        Caption = $"lesson_{step}",
        CollectedResource = animal,
        AutocompleteTime = MaxLessonSeconds,
    };

    /// <summary>Returns the number of the first mission of this type, wherever it is in the table.</summary>
    private int FirstMission(string type, string parameter = "")
    {
        var missions = assets.Get<GameData>(GameData.AssetPath).GetDataBase<MissionsData>().MissionsDatas;
        // An empty parameter matches any mission of the type, as for the first attack. Otherwise
        // either parameter may match, since types differ in where they keep it: a building to
        // build is X, a resource to collect is Y. With "Stone", the missions for coins and planks
        // are passed over although their type is the same. If several match, the first in the list
        // wins.
        var firstMission = missions.Find(mission => mission.MissionType == type
            && (parameter.Length == 0 || parameter == mission.ParamX || parameter == mission.ParamY));
        if (firstMission is not null)
            return firstMission.Number;

        // A gap in the table is logged and not thrown, so the other lessons are still added.
        Log.Error($"no mission of type '{type}' has the parameter '{parameter}', so its tutorial step is never shown");
        return NoMission;
    }

    /// <summary>
    /// Throws if no building has this id; if several have it, the first in the list is taken.
    /// </summary>
    private BuildingView Building(string id) => buildings.First(building => building.BuildingData.Id == id);

    private CurrencyAmount Amount(string currency, int amount) =>
        new(CurrencyList.Get(assets, currency), amount);
}
