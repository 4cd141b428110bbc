using System.Numerics;
using Content.Buildings;
using Content.Levels;
using Content.Models;
using Content.Places;
using Content.Theme;
using Engine.Navigation;
using Engine.Scenes;
using Engine.Storage;
using Game.Models.Character;
using Game.Models.GameZones;
using Game.Models.Levels;
using Game.Utils;

namespace Content.Scenes;

/// <summary>The home base.</summary>
internal static class HomeLevel
{
    /// <summary>One piece a frame, so that the loading screen keeps moving.</summary>
    public static IEnumerable<Action> Prepare() => [() => _ = HomeHolm.Landscape, () => _ = HomeHolm.Horizon];

    public static void Build(Scene scene)
    {
        var assets = scene.Stage.Loop.Module<Assets>();
        var land = HomeHolm.Landscape;
        scene.Add(land.Build());
        foreach (var (model, place, turn) in HomeHolm.Horizon)
            scene.Add(Planting.Stand(model, new Vector3(place.X, 0, place.Y), turn));

        foreach (var (model, place, turn) in HomeHolm.Furniture)
            scene.Add(Planting.Stand(model, land.OnGround(place), turn)).Add(new NavigationObstacle { Radius = 0.35f });
        scene.Add(Planting.Stand(Props.LandingStage, new Vector3(HomeHolm.Pier.X, 0, HomeHolm.Pier.Y), 180));
        scene.Add(Planting.Stand(Props.Boat, new Vector3(HomeHolm.Pier.X + 4.5f, 0, HomeHolm.Pier.Y - 6.5f), 100));

        var journey = ZoneKinds.Of(Signs.Swords, Tone.Danger, "Journey zone", 2.6f);
        Put(scene, new SceneObject("Journey")
        {
            Components = { new StartBattleTriggerZone { TriggerZone = journey, IsZoneTravel = true } },
            Children = { journey.Object },
        }, land.OnGround(HomeHolm.Journey));

        var harvestables = new Harvestables(assets);
        Planting.Plant(scene, land, harvestables);
        foreach (var (name, place) in HomeHolm.Animals)
            Put(scene, harvestables.Make(name).Object, name == "Shoal" ? new Vector3(place.X, 0, place.Y) : land.OnGround(place));
        Put(scene, Pickups.Axe(), land.OnGround(HomeHolm.Axe));
        Put(scene, Pickups.Pickaxe(), land.OnGround(HomeHolm.Pickaxe));
        foreach (var building in new HomeBuildings(assets).Build())
        {
            building.Transform.LocalPosition = land.OnGround(HomeHolm.Plots[building.BuildingData.Id]);
            Planting.LayZones(building.Object, land);
            scene.Add(building.Object);
        }

        var start = land.OnGround(HomeHolm.HeroStart);
        // Only marks the place: the hero himself comes in the clothes that the player has chosen.
        scene.Add(new SceneObject("Hero")
        {
            Tag = CharactersHelper.MainPlayerTag,
            Transform = { LocalPosition = start },
            Components = { new CharacterView() },
        });
        var cameras = PlayCameras.AddTo(scene, start);
        scene.Add(new SceneObject("Level")
        {
            Components = { new LevelSceneConfig { SceneLoadedData = Description.Of(scene, cameras) } },
        });
    }

    private static void Put(Scene scene, SceneObject thing, Vector3 place)
    {
        thing.Transform.LocalPosition = place;
        scene.Add(thing);
    }
}
