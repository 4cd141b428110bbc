using Content.Levels;
using Content.Places;
using Content.Screens;
using Content.Theme;
using Content.Units;
using Game.Battle;
using Game.Buildings;
using Game.Harvest;
using Game.Trade;
using Game.Units;
using Game.Upgrades;
using Game.Workshops;

namespace Content.Buildings;

/// <summary>Builds all buildings of the home island, with the components for what each of them does.</summary>
internal sealed class HomeBuildings(Assets assets)
{
    /// <summary>Position of the zone for the function of a building, beside the one in front of its door.</summary>
    private static readonly Vector3 FunctionZone = new(3.1f, 0, -4.2f);

    /// <summary>Position of the extension that houses get at their second level.</summary>
    private static readonly Vector3 Extension = new(3.4f, 0, 0.4f);

    /// <summary>Height of the sign of an orchard, in world units. Further up, it would seem to float in the sky.</summary>
    private const float OrchardSignHeight = 3;

    /// <summary>Position at which fruit appears.</summary>
    private static readonly Vector3 FruitPosition = new(0, 1.8f, -0.6f);

    private readonly Builder _builder = new(assets);
    private readonly Shops _shops = new(assets);
    private readonly Squads _squads = new(assets);

    /// <summary>Builds the buildings in the order in which they are unlocked.</summary>
    public IEnumerable<BuildingView> Build()
    {
        var plans = CreatePlans();
        var roles = plans.SelectMany(static plan => plan.Roles).ToArray();
        var warehouse = ProductionBuildings.CreateWarehouse("BuildingWarehouse", [.. roles.OfType<OcCollectionZone>()]);
        HirePorters(plans.Single(static plan => plan.Id == "BuildingPorters"),
            plans.Single(static plan => plan.Id == "BuildingMarketHall"), warehouse, roles);
        return [.. plans.Append(warehouse).Select(_builder.Build)];
    }

    private BuildingPlan[] CreatePlans() =>
    [
        new("Castle")
        {
            IsGiven = true,
            HasUpgradeZone = false,
            Roles =
            {
                new OcUpgradeTrigger(), new OcCastle(), new OcCastleExpandMain(),
                new OcBuildingCharacterLevel(), new OcTownHall(),
                new OcUpgradeByCastleLevelUp { ShouldUpgradeEachLevel = true },
            },
        },
        _shops.CreateHouse("BuildingHouse1", isGiven: true),
        _shops.CreateStall("BuildingStall1", goodsZoneX: -5.5f, hasSellers: false),
        CreateOrchard("BuildingOrchard1", "Apple"),
        _shops.WithSeller(CreateHut("BuildingLumberHut", "BotWoodcutter", "Wood", HarvestArea.Pines)),
        new("BuildingBlacksmithUnlock") { Door = new(0, 0, -3.2f) },
        CreateWeaponsmith(),
        _squads.CreateBarracks("BuildingBarracks1").Opening(HomeIsland.Journey),
        CreateHut("BuildingQuarryHut", "BotQuarrier", "Stone", HarvestArea.Rocks),
        _shops.WithSeller(_shops.CreateHouse("BuildingHouse2").GrowingOver(assets, "Oak", Extension, level: 2)),
        ProductionBuildings.CreateScales("BuildingScales"),
        ProductionBuildings.CreateWorkshop("BuildingSawmill", GoodsIcon("Plank")).BarredBy(assets, "Thicket"),
        CreateHut("BuildingShepherd", "BotShepherd", "Wool", HarvestArea.Flock),
        new("BuildingPorters") { IsOnIslands = true },
        _shops.CreateStall("BuildingStall2"),
        ProductionBuildings.CreateWorkshop("BuildingKiln", GoodsIcon("Brick")).BarredBy(assets, "Wall"),
        _squads.CreateBarracks("BuildingBarracks2", ReservedAreas.BesideTower),
        CreateHut("BuildingFisher", "BotFisher", "Fish", HarvestArea.Shoals).Opening(HomeIsland.Pier),
        _shops.CreateHouse("BuildingHouse3").BarredBy(assets, "Thicket"),
        CreateOrchard("BuildingOrchard2", "Plum"),
        AddHarvester(ProductionBuildings.CreateWorkshop("BuildingWeaver", GoodsIcon("Cloth")), "BotShepherd",
            HarvestArea.WeaversFlock),
        _shops.CreateDesk("BuildingCashier"),
        _shops.CreateHall("BuildingMarketHall").AsLandmark(EBuildingBuildAction.CastleExpand),
        ProductionBuildings.CreateKitchen("BuildingKitchen"),
        new("BuildingBallista") { HasUpgradeZone = false, Roles = { new OcBallista() } },
        _shops.CreateHouse("BuildingHouse4").AsLandmark(EBuildingBuildAction.CameraTargetOutIn)
            .GrowingOver(assets, "Pine", Extension, level: 2),
        CreateOrchard("BuildingOrchard3", "Orange"),
        _squads.CreateBarracks("BuildingBarracks3"),
    ];

    private Picture GoodsIcon(string name) => assets.Get<Picture>(Icons.Folder + name);

    private BuildingPlan CreateOrchard(string id, string fruit)
    {
        var plan = new BuildingPlan(id);
        var pile = Piles.Add(plan, FunctionZone, GoodsIcon(fruit));
        var sign = WorldSigns.Board(OrchardSignHeight);
        plan.Parts.Add(sign.Object);
        plan.Roles.Add(new OcProductionCurrency
        {
            CollectionZone = pile,
            SpawnPointProduct = ProductionBuildings.AddExit(plan, FruitPosition),
            Canvas = sign.Object,
            UiBuildingCapacityViewTemplate = WorldSigns.GrowingGoods,
        });
        return plan;
    }

    /// <summary>Creates the hut of a worker who harvests the objects around it.</summary>
    private BuildingPlan CreateHut(string id, string worker, string goods, HarvestArea harvest)
    {
        var plan = new BuildingPlan(id);
        Piles.Add(plan, FunctionZone, GoodsIcon(goods));
        AddHarvester(plan, worker, harvest);
        plan.Roles.Add(new OcSetBotDamageFromBuildingLevel());
        return plan;
    }

    /// <summary>Adds a worker who fills the pile of the building or, if it is a workshop, supplies it with material.</summary>
    private BuildingPlan AddHarvester(BuildingPlan plan, string worker, HarvestArea harvest)
    {
        var grove = harvest.Plant(assets, HomeIsland.Plots[plan.Id]);
        var door = new SceneObject("Home") { Transform = { LocalPosition = new Vector3(0, 0, -2.6f) } };
        plan.Parts.AddRange([grove, door]);
        plan.Roles.Add(new OcProductionResourcesBot
        {
            Character = assets.Get<Template<CharacterView>>(UnitTemplates.Folder + worker),
            CollectionZone = plan.Roles.OfType<OcCollectionZone>().Single(),
            SpawnPoint = door.Transform,
            InteractiveObjectRoots = [grove],
        });

        // Seconds until a harvested object has grown again. Technologies from the castle reduce it.
        plan.Roles.Add(new OcOverrideInteractiveObjects { RepairTimes = [10] });
        return plan;
    }

    /// <summary>
    /// Adds three porters. The first brings harvested goods to the buildings that need them. The second lives behind the
    /// market hall and fills its counters, the third lives at the warehouse and fills the stalls. With each level they carry
    /// more kinds of goods, but none that are still needed for building.
    /// </summary>
    private void HirePorters(BuildingPlan lodge, BuildingPlan hall, BuildingPlan warehouse,
        IReadOnlyCollection<SceneComponent> roles)
    {
        var porter = assets.Get<Template<CharacterView>>(UnitTemplates.Folder + "BotPorter");
        OcCollectionZone[] productPiles =
            [.. roles.OfType<OcProductionCurrency>().Select(static production => production.CollectionZone)];
        var harvestPiles = roles.OfType<OcProductionResourcesBot>().Select(static hut => hut.CollectionZone!)
            .Except(productPiles);
        AddPorter(lodge, new Vector3(0, 0, -2.6f), new OcProductionTransporterBot
        {
            Character = porter,
            CollectionZones = [.. harvestPiles],
            ResourceConverter = [.. roles.OfType<OcResourceConverter>()],
            TradeTents = _shops.Stalls,
        });
        AddPorter(hall, new Vector3(4.4f, 0, 1), new OcProductionTransporterBot
        {
            Character = porter,
            CollectionZones = productPiles,
            Counters = [.. roles.OfType<OcCounter>()],
        });
        AddPorter(warehouse, new Vector3(0, 0, -2.6f), new OcProductionTransporterBot
        {
            Character = porter,
            CollectionZones = productPiles,
            TradeTents = _shops.Stalls,
        });

        static void AddPorter(BuildingPlan plan, Vector3 doorPosition, OcProductionTransporterBot transporter)
        {
            var door = new SceneObject("Porter's door") { Transform = { LocalPosition = doorPosition } };
            transporter.SetSpawnPoint(door.Transform);
            plan.Parts.Add(door);
            plan.Roles.Add(transporter);
            plan.Roles.Add(new OcSetBotAllowedResourcesFromBuildingLevel());
        }
    }

    private static BuildingPlan CreateWeaponsmith()
    {
        var zone = ZoneKinds.Of(UiIcons.Sword, Tone.Neutral, "Hero upgrades");
        zone.Transform.LocalPosition = FunctionZone;
        zone.Object.Active = false;
        return new BuildingPlan("BuildingWeaponsmith")
        {
            CallsForUpgrade = true,
            IsNextDoor = true,
            Roles = { new OcCharacterUpgrade { ActivateTriggerZone = zone } },
            Parts = { zone.Object },
        };
    }
}
