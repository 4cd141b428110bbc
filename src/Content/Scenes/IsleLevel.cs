/*
 * Turns a furnished island into a playable battle level. The isle first places its models, because
 * the barrier walls and the keep are then looked up by name among the scene's roots and handed to
 * game buildings. Squad, enemies, battle zone and hero follow, and the level's description is made
 * last, from the filled scene.
 */
using System.Numerics;
using Content.Buildings;
using Content.Isles;
using Content.Levels;
using Content.Places;
using Content.Theme;
using Content.Units;
using Engine.Navigation;
using Engine.Scenes;
using Engine.Storage;
using Game.Models.Character;
using Game.Models.GameZones;
using Game.Models.Levels;
using Game.Utils;

namespace Content.Scenes;

/// <summary>An island as its artist has furnished it, held by real raiders.</summary>
internal static class IsleLevel
{
    private const float WallHealth = 60;

    public static void Build(Scene scene, IsleEntry isle, string guid)
    {
        var assets = scene.Stage.Loop.Module<Assets>();
        var land = isle.Land();
        isle.Build(scene, null);

        // The keep and the wall stand there already: the game only has to know them.
        if (isle.Barrier is { } barrier)
        {
            // Height is ignored: with the barrier at (3, 5), a wall at X 3, Z 4 is 1 away and is
            // taken, while one at Z 7 is 2 away and stays scenery. The list is completed first,
            // because Take changes the roots that the query reads.
            foreach (var wall in Standing(barrier.Model).Where(wall => Vector2.Distance(Flat(wall), barrier.Place) < 1.5f).ToList())
                Take(wall, EnemyBuildings.Wall($"{guid}_wall_{wall.SiblingIndex}", wall, WallHealth).Object);
        }

        // Throws if no root's name starts with the keep's model.
        var keep = Standing(isle.Keep).First();
        Take(keep, new EnemyBuildings(assets).Keep($"{guid}_keep", keep, land.OnGround(isle.Gate)).Object);

        Put(new Squads(assets).Landing(), isle.Landing + new Vector2(0, 3));
        scene.Add(Band.Of(assets, land, isle.Name, isle.Enemies));
        // Without a place of its own, the zone lies 8.5 units along Z from the landing, 5.5 beyond
        // the squad.
        var battle = ZoneKinds.Of(Signs.Swords, Tone.Danger, "Battle zone", 3);
        Put(new SceneObject("Battle")
        {
            Components = { new StartBattleTriggerZone { TriggerZone = battle } },
            Children = { battle.Object },
        }, isle.Battle ?? isle.Landing + new Vector2(0, 8.5f));
        Put(new SceneObject("Hero") { Tag = CharactersHelper.MainPlayerTag, Components = { new CharacterView() } }, isle.Landing);
        var cameras = PlayCameras.AddTo(scene, land.OnGround(isle.Landing));
        scene.Add(new SceneObject("Level")
        {
            Components = { new LevelSceneConfig { SceneLoadedData = Description.Of(scene, cameras) } },
        });

        IEnumerable<SceneObject> Standing(string model) => scene.Roots.Where(thing => thing.Name.StartsWith(model, StringComparison.Ordinal));

        static Vector2 Flat(SceneObject thing) => new(thing.Transform.Position.X, thing.Transform.Position.Z);

        void Take(SceneObject model, SceneObject building)
        {
            building.Transform.LocalPosition = model.Transform.Position;
            foreach (var obstacle in model.Components.OfType<NavigationObstacle>().ToList())
                obstacle.Destroy();
            scene.Add(building);
            // The model keeps its place and turn in the world, but from now on it belongs to the
            // building and is no longer a root.
            model.SetParent(building.Find("Look"), keepWorldPlace: true);
        }

        void Put(SceneObject thing, Vector2 place)
        {
            thing.Transform.LocalPosition = land.OnGround(place);
            scene.Add(thing);
        }
    }
}
