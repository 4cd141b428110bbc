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
    private const float ReadingSeconds = 9;

    /// <summary>Seconds after which a lesson that isn't urgent ends by itself.</summary>
    private const float MaxLessonSeconds = 25;

    private const int NoMission = -1;

    public void AddTo(Scene scene)
    {
        CollectedResource Animal(string name) => scene.Roots.GetByName(name)!.Get<CollectedResource>()!;

        var stall = Building("BuildingStall1");
        var house = Building("BuildingHouse1");
        var smith = Building("BuildingWeaponsmith");
        var market = Building("BuildingScales");
        var smithy = Build("smithy", smith);
        var recruits = Build("recruits", Building("BuildingBarracks1"), "lesson_recruits");
        var hire = new TsSquadPlayerActivate
        {
            StepName = "hire",
            Caption = "lesson_hire",
            RequiredSteps = [recruits],
            CountTargetCharacters = 3,
            CanUseOtherCharacterType = true,
            ShouldCheckOnActivate = true,
            AutocompleteTime = ReadingSeconds,
        };
        var scales = Build("scales", market);
        LessonBook.AddTo(scene,
            new TsCheckCurrency
            {
                StepName = "harvest",
                MissionNumber = First(MissionTypes.GetXResOfTypeYTutorial, "Wood"),
                Caption = "lesson_harvest",
                Currency = Amount("Wood", 6),
                CountOnPickup = true,
            },
            Build("build", stall, "lesson_build"),
            new TsTriggerZoneActivate
            {
                StepName = "sell",
                MissionNumber = First(MissionTypes.SpendXResOfTypeYInZTutorial, "Wood"),
                Caption = "lesson_sell",
                TriggerZone = stall.Get<OcTradeTent>()!.CollectTriggerZone,
            },
            new TsCheckCurrency
            {
                StepName = "collect",
                MissionNumber = First(MissionTypes.GetXResOfTypeY, "RegularCoins"),
                Caption = "lesson_collect",
                Currency = Amount("RegularCoins", 1),
                CountOnPickup = true,
            },
            new TsShowUiHelp
            {
                StepName = "search",
                MissionNumber = First(MissionTypes.BuildBuildingX, "BuildingOrchard1"),
                View = Hints.SearchHelp,
                AutocompleteTime = ReadingSeconds,
            },
            new TsBuildLevel
            {
                StepName = "upgrade",
                MissionNumber = First(MissionTypes.UpgradeBuildingXToLevelY, "BuildingHouse1"),
                Caption = "lesson_upgrade",
                BuildingView = house,
                RequiredLevel = 2,
                TargetForIndicator = house.Get<OcUpgradeTrigger>()!.UpgradeTriggerZone!.Transform,
            },
            smithy,
            new TsUnitUpgrade
            {
                StepName = "train",
                Caption = "lesson_train",
                RequiredSteps = [smithy],
                ShouldCheckOnActivate = true,
                AutocompleteTime = MaxLessonSeconds,
                TargetForIndicator = smith.Get<OcCharacterUpgrade>()!.ActivateTriggerZone!.Transform,
            },
            recruits,
            hire,
            new TsBattleActivate
            {
                StepName = "sail",
                MissionNumber = First(MissionTypes.AttackXTimes),
                RequiredSteps = [hire],
                Caption = "lesson_sail",
                IsTravel = true,
                TargetIndicator = harbour.TriggerZone.Transform,
            },
            new TsCheckCurrency
            {
                StepName = "mine",
                MissionNumber = First(MissionTypes.GetXResOfTypeY, "Stone"),
                Caption = "lesson_mine",
                Currency = Amount("Stone", 1),
                CountOnPickup = true,
            },
            new TsTriggerZoneActivate
            {
                StepName = "saw",
                MissionNumber = First(MissionTypes.GetXResOfTypeY, "Plank"),
                Caption = "lesson_saw",
                TriggerZone = Building("BuildingSawmill").Get<OcResourceConverter>()!.DropTriggerZone,
            },
            Catch("shear", "BuildingShepherd", Animal("Sheep")),
            Catch("fish", "BuildingFisher", Animal("Shoal")),
            scales,
            new TsCheckMarketSell
            {
                StepName = "market",
                Caption = "lesson_market",
                RequiredSteps = [scales],
                AutocompleteTime = MaxLessonSeconds,
                Currency = Amount("Wood", 1),
                TargetForIndicator = market.Get<OcCurrenciesExchange>()!.Component.triggerZone.Transform,
            });
    }

    private TsBuildBuilding Build(string step, BuildingView building, string caption = "") => new()
    {
        StepName = step,
        MissionNumber = First(MissionTypes.BuildBuildingX, building.BuildingData.Id),
        Caption = caption,
        BuildingView = building,
    };

    /// <summary>Explains how to harvest an animal, at the mission to build the hut whose workers will do it later.</summary>
    private TsTakeCollectedResource Catch(string step, string hut, CollectedResource animal) => new()
    {
        StepName = step,
        MissionNumber = First(MissionTypes.BuildBuildingX, hut),
        Caption = $"lesson_{step}",
        CollectedResource = animal,
        AutocompleteTime = MaxLessonSeconds,
    };

    /// <summary>Returns the number of the first mission of this type, wherever it is in the table.</summary>
    private int First(string kind, string what = "")
    {
        var mission = assets.Get<GameData>(GameData.AssetPath).GetDataBase<MissionsData>().MissionsDatas.Find(mission =>
            mission.MissionType == kind && (what.Length == 0 || what == mission.ParamX || what == mission.ParamY));
        if (mission is not null)
            return mission.Number;

        Log.Error($"no mission of type '{kind}' has the parameter '{what}', so its tutorial step is never shown");
        return NoMission;
    }

    private BuildingView Building(string id) => buildings.First(building => building.BuildingData.Id == id);

    private CurrencyAmount Amount(string currency, int amount) =>
        new(assets.Get<CurrencyData>($"Game/Currency/{currency}"), amount);
}
