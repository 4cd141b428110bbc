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

    /// <summary>Builds them in the order in which they are unlocked.</summary>
    public IEnumerable<BuildingView> Build()
    {
        var sites = Sites();
        var roles = sites.SelectMany(static site => site.Roles).ToArray();
        var warehouse = ProductionBuildings.Warehouse("BuildingWarehouse", [.. roles.OfType<OcCollectionZone>()]);
        HirePorters(sites.Single(static site => site.Id == "BuildingPorters"),
            sites.Single(static site => site.Id == "BuildingMarketHall"), warehouse, roles);
        return [.. sites.Append(warehouse).Select(_builder.Build)];
    }

    private BuildingPlan[] Sites() =>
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
        _shops.House("BuildingHouse1", isGiven: true),
        _shops.Stall("BuildingStall1", goodsAt: -5.5f, hasSellers: false),
        Orchard("BuildingOrchard1", "Apple"),
        _shops.WithSeller(Hut("BuildingLumberHut", "BotWoodcutter", "Wood", HarvestArea.Pines)),
        new("BuildingBlacksmithUnlock") { Door = new(0, 0, -3.2f) },
        Weaponsmith(),
        _squads.Barracks("BuildingBarracks1").Opening(HomeIsland.Journey),
        Hut("BuildingQuarryHut", "BotQuarrier", "Stone", HarvestArea.Rocks),
        _shops.WithSeller(_shops.House("BuildingHouse2").GrowingOver(assets, "Oak", Extension, level: 2)),
        ProductionBuildings.Scales("BuildingScales"),
        ProductionBuildings.Workshop("BuildingSawmill", Goods("Plank")).BarredBy(assets, "Thicket"),
        Hut("BuildingShepherd", "BotShepherd", "Wool", HarvestArea.Flock),
        new("BuildingPorters") { IsOnIslands = true },
        _shops.Stall("BuildingStall2"),
        ProductionBuildings.Workshop("BuildingKiln", Goods("Brick")).BarredBy(assets, "Wall"),
        _squads.Barracks("BuildingBarracks2", ReservedAreas.BesideTower),
        Hut("BuildingFisher", "BotFisher", "Fish", HarvestArea.Shoals).Opening(HomeIsland.Pier),
        _shops.House("BuildingHouse3").BarredBy(assets, "Thicket"),
        Orchard("BuildingOrchard2", "Plum"),
        AddHarvester(ProductionBuildings.Workshop("BuildingWeaver", Goods("Cloth")), "BotShepherd", HarvestArea.WeaversFlock),
        _shops.Desk("BuildingCashier"),
        _shops.Hall("BuildingMarketHall").AsLandmark(EBuildingBuildAction.CastleExpand),
        ProductionBuildings.Kitchen("BuildingKitchen"),
        new("BuildingBallista") { HasUpgradeZone = false, Roles = { new OcBallista() } },
        _shops.House("BuildingHouse4").AsLandmark(EBuildingBuildAction.CameraTargetOutIn)
            .GrowingOver(assets, "Pine", Extension, level: 2),
        Orchard("BuildingOrchard3", "Orange"),
        _squads.Barracks("BuildingBarracks3"),
    ];

    private Picture Goods(string name) => assets.Get<Picture>(Icons.Folder + name);

    private BuildingPlan Orchard(string id, string fruit)
    {
        var site = new BuildingPlan(id);
        var pile = Piles.Add(site, FunctionZone, Goods(fruit));
        var board = WorldSigns.Board(OrchardSignHeight);
        site.Parts.Add(board.Object);
        site.Roles.Add(new OcProductionCurrency
        {
            CollectionZone = pile,
            SpawnPointProduct = ProductionBuildings.Exit(site, FruitPosition),
            Canvas = board.Object,
            UiBuildingCapacityViewTemplate = WorldSigns.Capacity,
        });
        return site;
    }

    /// <summary>Creates the hut of a worker who harvests the objects around it.</summary>
    private BuildingPlan Hut(string id, string worker, string goods, HarvestArea harvest)
    {
        var site = new BuildingPlan(id);
        Piles.Add(site, FunctionZone, assets.Get<Picture>(Icons.Folder + goods));
        AddHarvester(site, worker, harvest);
        site.Roles.Add(new OcSetBotDamageFromBuildingLevel());
        return site;
    }

    /// <summary>Adds a worker who fills the pile of the building or, if it is a workshop, supplies it with material.</summary>
    private BuildingPlan AddHarvester(BuildingPlan site, string worker, HarvestArea harvest)
    {
        var grove = harvest.Plant(assets, HomeIsland.Plots[site.Id]);
        var door = new SceneObject("Home") { Transform = { LocalPosition = new Vector3(0, 0, -2.6f) } };
        site.Parts.AddRange([grove, door]);
        site.Roles.Add(new OcProductionResourcesBot
        {
            Character = assets.Get<Template<CharacterView>>(UnitTemplates.Folder + worker),
            CollectionZone = site.Roles.OfType<OcCollectionZone>().Single(),
            SpawnPoint = door.Transform,
            InteractiveObjectRoots = [grove],
        });

        // The usual time, in seconds. Technologies from the castle reduce it.
        site.Roles.Add(new OcOverrideInteractiveObjects { RepairTimes = [10] });
        return site;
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
        OcCollectionZone[] made = [.. roles.OfType<OcProductionCurrency>().Select(static maker => maker.CollectionZone)];
        MoveIn(lodge, new Vector3(0, 0, -2.6f), new OcProductionTransporterBot
        {
            Character = porter,
            CollectionZones = [.. roles.OfType<OcProductionResourcesBot>().Select(static hut => hut.CollectionZone!).Except(made)],
            ResourceConverter = [.. roles.OfType<OcResourceConverter>()],
            TradeTents = _shops.Stalls,
        });
        MoveIn(hall, new Vector3(4.4f, 0, 1), new OcProductionTransporterBot
        {
            Character = porter,
            CollectionZones = made,
            Counters = [.. roles.OfType<OcCounter>()],
        });
        MoveIn(warehouse, new Vector3(0, 0, -2.6f), new OcProductionTransporterBot
        {
            Character = porter,
            CollectionZones = made,
            TradeTents = _shops.Stalls,
        });

        static void MoveIn(BuildingPlan site, Vector3 place, OcProductionTransporterBot home)
        {
            var door = new SceneObject("Porter's door") { Transform = { LocalPosition = place } };
            home.SetSpawnPoint(door.Transform);
            site.Parts.Add(door);
            site.Roles.Add(home);
            site.Roles.Add(new OcSetBotAllowedResourcesFromBuildingLevel());
        }
    }

    private static BuildingPlan Weaponsmith()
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
