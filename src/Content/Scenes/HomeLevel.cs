using System.Numerics;
using Content.Buildings;
using Content.Levels;
using Content.Places;
using Content.Theme;
using Engine.Cameras;
using Engine.Landscapes;
using Engine.Scenes;
using Engine.Storage;
using Game.Ecs.Game.Features.DynamicCameraZone;
using Game.EcsCore.Common;
using Game.Models.Character;
using Game.Models.GameZones;
using Game.Models.Levels;
using Game.ObjectComponents.Buildings;
using Game.Utils;

namespace Content.Scenes;

/// <summary>The home base.</summary>
internal static class HomeLevel
{
    public static IEnumerable<Action> Prepare() => [HomeBaking.Finish];

    public static void Build(Scene scene)
    {
        var assets = scene.Stage.Loop.Module<Assets>();
        var land = HomeHolm.Landscape;
        HomeDressing.AddTo(scene);

        var journey = ZoneKinds.Of(Signs.Swords, Tone.Danger, "Journey zone", 2.6f);
        Put(scene, new SceneObject("Journey")
        {
            Components = { new StartBattleTriggerZone { TriggerZone = journey, IsZoneTravel = true } },
            Children = { journey.Object },
        }, land.OnGround(HomeHolm.Journey));

        var harvestables = new Harvestables(assets);
        Planting.Plant(scene, land, harvestables, HomeHolm.HasRoomForTree);
        foreach (var (name, place) in HomeHolm.Animals)
        {
            var foot = name == "Shoal" ? new Vector3(place.X, 0, place.Y) : land.OnGround(place);
            Put(scene, harvestables.Make(name).Object, foot);
        }

        Put(scene, Pickups.Axe(), land.OnGround(HomeHolm.Axe));
        Put(scene, Pickups.Pickaxe(), land.OnGround(HomeHolm.Pickaxe));
        var buildings = new HomeBuildings(assets).Build().ToList();
        foreach (var building in buildings)
        {
            building.Transform.LocalPosition = land.OnGround(HomeHolm.Plots[building.BuildingData.Id]);
            Planting.LayZones(building.Object, land);
            scene.Add(building.Object);
        }

        // Last, so that what stands on the ground hides it from the painter.
        scene.Add(land.Build());
        var start = land.OnGround(HomeHolm.HeroStart);
        // Only marks the place: the hero himself comes in the clothes that the player has chosen.
        scene.Add(new SceneObject("Hero")
        {
            Tag = CharactersHelper.MainPlayerTag,
            Transform = { LocalPosition = start },
            Components = { new CharacterView() },
        });
        List<VirtualCamera> cameras = [.. PlayCameras.AddTo(scene, start), AddHarbourView(scene, land)];
        OpeningShot.AddTo(scene, castle: buildings[0]);
        scene.Add(new SceneObject("Level")
        {
            Components = { new LevelSceneConfig { SceneLoadedData = Description.Of(scene, cameras) } },
        });
    }

    /// <summary>At the landing stage the player looks out to sea, where his ship lies.</summary>
    private static VirtualCamera AddHarbourView(Scene scene, Landscape land)
    {
        var place = land.OnGround(HomeHolm.Pier + new Vector2(0, 1));
        var camera = PlayCameras.Add(scene, place, 25, -3.6f);
        camera.Object.Active = false;
        var zone = ZoneKinds.Range(22, 9, "Harbour range");
        var view = new OcDynamicCameraZone
        {
            Component = new DynamicCameraZoneComponent { TriggerZone = zone, VirtualCamera = camera },
        };
        Put(scene, new SceneObject("Harbour view")
        {
            Components = { new EntityPresent { Components = [view] }, view },
            Children = { zone.Object },
        }, place);
        return camera;
    }

    private static void Put(Scene scene, SceneObject thing, Vector3 place)
    {
        thing.Transform.LocalPosition = place;
        scene.Add(thing);
    }
}
