using Content.Buildings;
using Content.Definitions;
using Content.Lessons;
using Content.Levels;
using Content.Places;
using Game.Tables;
using Game.Ui;

namespace Content.Scenes;

/// <summary>Builds the scene of the home island.</summary>
internal static class HomeLevel
{
    /// <summary>Returns the work to do before the scene is built.</summary>
    public static IEnumerable<Action> Prepare() => [HomeBaking.Finish];

    public static void Build(Scene scene)
    {
        var level = new LevelBuilder(scene, HomeIsland.Landscape);
        var assets = level.Assets;
        var land = level.Land;
        HomeSkies.At(0).ApplyTo(scene);
        HomeDecorations.AddTo(scene);
        HeroLight.AddTo(scene);

        var harbour = level.AddBattleZone(HomeIsland.Journey, isTravel: true);
        var harvestables = new Harvestables(assets);
        Planting.Plant(scene, land, harvestables, HomeYards.HasSpaceForTree);
        foreach (var (number, (name, position)) in HomeIsland.Animals.Index())
            level.Put(harvestables.Make(name, number).Object, position);

        AddPickups(level);
        AddChests(level);

        var buildings = new HomeBuildings(assets).Build().ToList();
        foreach (var building in buildings)
        {
            building.Transform.LocalPosition = land.OnGround(HomeIsland.Plots[building.BuildingData.Id]);
            Planting.LayZones(building.Object, land);
            scene.Add(building.Object);
        }

        new HomeLessons(assets, buildings, harbour).AddTo(scene);
        var cart = level.Put(GoodsCart.Build(assets).Object, HomeIsland.Cart);
        Planting.LayZones(cart, land);
        var porterPost = level.Put(PorterPost.Build(assets, buildings).Object, HomeIsland.PorterPost);
        Planting.LayZones(porterPost, land);
        HarbourGate.AddTo(level);

        // The map is opened at the ship, so its models are only created when the hero comes near. In a new game, he gets
        // there late.
        var quay = ZoneKinds.Range(width: 44, depth: 20, "Quay");
        quay.OnActivateEvent = HomeBaking.BakeMap;
        level.Put(quay.Object, HomeIsland.Journey);

        // The ground is added last, so that it is drawn last. Ground that is hidden by objects then costs nothing.
        scene.Add(land.Build());

        AddViews(level);
        var hours = new HomeHours();
        scene.Add(new SceneObject("Hours") { Components = { hours } });
        OpeningShot.AddTo(scene, castle: buildings[0]);
        RestFlight.AddTo(scene, () => HomeFlights.Of(buildings));
        Feast.AddTo(scene, buildings, hours);

        var quayside = level.Put(new SceneObject("Ashore"), HomeIsland.Ashore);
        var fisherHut = buildings.Find(static building => building.BuildingData.Id == "BuildingFisher");
        level.Finish(HomeIsland.HeroStart, isTutorial: true,
            gifts: [new(CurrencyList.Get(assets, GameData.REGULAR_COINS), 5)],
            laterStart: new(quayside.Transform, fisherHut, RequiredBuildingLevel: 1));
    }

    private static void AddPickups(LevelBuilder level)
    {
        level.Put(Pickups.CreateAxe(), HomeIsland.Axe);
        level.Put(Pickups.CreatePickaxe(), HomeIsland.Pickaxe);
        level.Put(Pickups.CreateScissors(), HomeIsland.Scissors);
        level.Put(Pickups.CreateFishingRod(), HomeIsland.FishingRod);
        level.Put(Pickups.CreateClothes(), HomeIsland.Clothes);
    }

    /// <summary>Adds two chests. Each appears at every other of the positions.</summary>
    private static void AddChests(LevelBuilder level)
    {
        level.Scene.Add(WashedUpChest.Make("Washed up chest", EFeatureUnlockType.RwChest,
            HomeIsland.Chests.Where(static (_, i) => i % 2 == 0).Select(level.Land.OnGround)));
        level.Scene.Add(WashedUpChest.Make("Chest of strength", EFeatureUnlockType.RwChestHarvestBoost,
            HomeIsland.Chests.Where(static (_, i) => i % 2 == 1).Select(level.Land.OnGround)));
    }

    /// <summary>Adds the areas in which the camera has other settings.</summary>
    private static void AddViews(LevelBuilder level)
    {
        // At the landing stage, the camera looks out to sea, where the ship lies.
        level.AddCameraZone("Harbour view", HomeIsland.Pier + new Vector2(0, 1), width: 22, depth: 9,
            FollowCameraSettings.AtHome with { Distances = [18], FeetAt = -0.3f });

        // Behind the castle, the terrace would hide the hero from the usual camera.
        level.AddCameraZone("Behind the castle", HomeIsland.Castle + new Vector2(1, 13.2f), width: 22, depth: 7,
            FollowCameraSettings.OverWalls);
    }
}
