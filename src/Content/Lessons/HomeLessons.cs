using Content.Screens;
using Engine.Scenes;
using Engine.Storage;
using Game.Models.Buildings;
using Game.Models.Currency;
using Game.Models.GameZones;
using Game.Models.Tutorial.Steps;
using Game.Models.Tutorial.Steps.Ui;
using Game.ObjectComponents.Buildings;

namespace Content.Lessons;

/// <summary>
/// What the player learns at home. Most lessons explain the mission that asks for something for the first time.
/// </summary>
internal sealed class HomeLessons(Assets assets, IReadOnlyList<BuildingView> buildings, StartBattleTriggerZone harbour)
{
    /// <summary>Seconds to read a sentence at leisure.</summary>
    private const float Reading = 9;

    /// <summary>Seconds after which a lesson that isn't urgent stops asking.</summary>
    private const float Patience = 25;

    public void AddTo(Scene scene)
    {
        var (stall, house) = (Building("BuildingStall1"), Building("BuildingHouse1"));
        var (smith, barracks, market) =
            (Building("BuildingWeaponsmith"), Building("BuildingBarracks1"), Building("BuildingScales"));
        var smithy = new TsBuildBuilding { StepName = "smithy", MissionNumber = 12, BuildingView = smith };
        var recruits = new TsBuildBuilding
        {
            StepName = "recruits",
            MissionNumber = 15,
            Caption = "lesson_recruits",
            BuildingView = barracks,
        };
        var hire = new TsSquadPlayerActivate
        {
            StepName = "hire",
            Caption = "lesson_hire",
            RequiredSteps = [recruits],
            CountTargetCharacters = 3,
            CanUseOtherCharacterType = true,
            AutocompleteTime = Reading,
        };
        var scales = new TsBuildBuilding { StepName = "scales", MissionNumber = 29, BuildingView = market };
        LessonBook.AddTo(scene,
            new TsCheckCurrency
            {
                StepName = "harvest",
                MissionNumber = 2,
                Caption = "lesson_harvest",
                Currency = Amount("Wood", 6),
                CountOnPickup = true,
            },
            new TsBuildBuilding { StepName = "build", MissionNumber = 3, Caption = "lesson_build", BuildingView = stall },
            new TsTriggerZoneActivate
            {
                StepName = "sell",
                MissionNumber = 4,
                Caption = "lesson_sell",
                TriggerZone = stall.Get<OcTradeTent>()!.CollectTriggerZone,
            },
            new TsCheckCurrency
            {
                StepName = "collect",
                MissionNumber = 5,
                Caption = "lesson_collect",
                Currency = Amount("RegularCoins", 1),
                CountOnPickup = true,
                TargetIndication = stall.Get<OcTradeTent>()!.CollectionZone!.CollectTriggerZone!.Object,
            },
            new TsShowUiHelp
            {
                StepName = "search",
                MissionNumber = 6,
                View = Hints.SearchHelp,
                AutocompleteTime = Reading,
            },
            new TsBuildLevel
            {
                StepName = "upgrade",
                MissionNumber = 11,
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
                AutocompleteTime = Patience,
                TargetForIndicator = smith.Get<OcCharacterUpgrade>()!.ActivateTriggerZone!.Transform,
            },
            recruits,
            hire,
            new TsBattleActivate
            {
                StepName = "sail",
                MissionNumber = 16,
                RequiredSteps = [hire],
                Caption = "lesson_sail",
                IsTravel = true,
                TargetIndicator = harbour.TriggerZone.Transform,
            },
            new TsCheckCurrency
            {
                StepName = "mine",
                MissionNumber = 19,
                Caption = "lesson_mine",
                Currency = Amount("Stone", 1),
                CountOnPickup = true,
            },
            scales,
            new TsCheckMarketSell
            {
                StepName = "market",
                Caption = "lesson_market",
                RequiredSteps = [scales],
                AutocompleteTime = Patience,
                Currency = Amount("Wood", 1),
                TargetForIndicator = market.Get<OcCurrenciesExchange>()!.Component.triggerZone.Transform,
            });
    }

    private BuildingView Building(string id) => buildings.First(building => building.BuildingData.Id == id);

    private CurrencyAmount Amount(string currency, int amount) =>
        new(assets.Get<CurrencyData>($"Game/Currency/{currency}"), amount);
}
