using System.Numerics;
using Content.Buildings;
using Content.Levels;
using Content.Models;
using Content.Places;
using Content.Theme;
using Content.Units;
using Engine.Scenes;
using Engine.Storage;
using Game.Models.Character;
using Game.Models.GameZones;
using Game.Models.Levels;
using Game.Utils;

namespace Content.Scenes;

/// <summary>An island of the raiders.</summary>
internal static class IslandLevel
{
    public static IEnumerable<Action> Prepare() => [() => _ = GullRock.Landscape, () => _ = HomeFurniture.Horizon];

    public static void Build(Scene scene)
    {
        var assets = scene.Stage.Loop.Module<Assets>();
        var land = GullRock.Landscape;
        scene.Add(land.Build());
        foreach (var (model, place, turn) in HomeFurniture.Horizon)
            scene.Add(Planting.Stand(model, new Vector3(place.X, 0, place.Y), turn));
        scene.Add(Planting.Stand(Props.LandingStage, new Vector3(GullRock.Pier.X, 0, GullRock.Pier.Y), 180));
        scene.Add(Planting.Stand(Props.Boat, new Vector3(GullRock.Pier.X - 4.5f, 0, GullRock.Pier.Y - 5), 80));
        Planting.Plant(scene, land, new Harvestables(assets));

        Put(new EnemyBuildings(assets).Keep("island_01_keep", level: 1).Object, GullRock.Keep);
        Put(EnemyBuildings.Camp("island_01_camp", level: 1, health: 90).Object, GullRock.Camp);
        Put(new Squads(assets).Landing(), GullRock.Army);
        scene.Add(Band.Of(assets, land, "Camp", GullRock.Enemies.Take(3)));
        scene.Add(Band.Of(assets, land, "Keep", GullRock.Enemies.Skip(3)));

        var battle = ZoneKinds.Of(Signs.Swords, Tone.Danger, "Battle zone", 3);
        Put(new SceneObject("Battle")
        {
            Components = { new StartBattleTriggerZone { TriggerZone = battle } },
            Children = { battle.Object },
        }, GullRock.BattleZone);
        Put(new SceneObject("Hero") { Tag = CharactersHelper.MainPlayerTag, Components = { new CharacterView() } }, GullRock.HeroStart);
        var cameras = PlayCameras.AddTo(scene, land.OnGround(GullRock.HeroStart));
        scene.Add(new SceneObject("Level")
        {
            Components = { new LevelSceneConfig { SceneLoadedData = Description.Of(scene, cameras) } },
        });

        void Put(SceneObject thing, Vector2 place)
        {
            thing.Transform.LocalPosition = land.OnGround(place);
            scene.Add(thing);
        }
    }
}
