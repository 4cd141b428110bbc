using Content.Clips;
using Content.Models;
using Content.Places;
using Content.Theme;
using Game.Battle;
using Game.Buildings;
using Game.Entities;
using Game.Tables;
using Game.Units;

namespace Content.Levels;

/// <summary>A bare island for trying out single objects with the full rules of the game.</summary>
public static class TestIsland
{
    /// <summary>Start of the names of all island scenes.</summary>
    public const string ScenePrefix = "island_";

    private const int Size = 26;

    /// <summary>A square of grass with two cells of sea around it.</summary>
    private static readonly string Map = string.Join('\n', Enumerable.Range(0, Size).Select(static row =>
        row is < 2 or >= Size - 2 ? new string('~', Size) : $"~~{new string(',', Size - 4)}~~"));

    private static Landscape Land => field ??= new Landscape(TextMap.Parse(Map, MapLegend.GroundByLetter), Scenery.Green);

    /// <summary>Creates an enemy building with the given components.</summary>
    public static SceneObject CreateBuilding(Mesh model, float health, params IEnumerable<SceneComponent> components)
    {
        var modelObject = new SceneObject("Model") { Components = { new MeshRenderer(model), BuildingClips.Animator() } };
        var levelView = new LevelView { Levels = [new LevelViewVo(), new LevelViewVo { ShowGeometry = [modelObject] }] };
        var building = new SceneObject(model.Name)
        {
            Layer = CharactersHelper.EnemyLayer,
            Components =
            {
                new BuildingView
                {
                    BuildingData = new BuildingData { Name = model.Name },
                    LevelView = levelView,
                    IsEnemy = true,
                    IsActive = true,
                    Level = 1,
                },
                new MapGuid(model.Name),
                new OcBuildingTarget { MaxHealth = health },
            },
            Children = { new SceneObject("Look") { Components = { levelView }, Children = { modelObject } } },
        };
        foreach (var component in components)
            building.Components.Add(component);

        return building;
    }

    /// <param name="objects">
    /// The objects and their positions. The hero starts at (0, -12), and the battle zone is at (0, -8).
    /// </param>
    public static void Build(Scene scene, params IEnumerable<(SceneObject Object, Vector2 Position)> objects)
    {
        var battleZone = ZoneKinds.Of(UiIcons.Swords, Tone.Danger, "Battle zone", size: 3);
        var battleObject = new SceneObject("Battle")
        {
            Components = { new StartBattleTriggerZone { TriggerZone = battleZone } },
            Children = { battleZone.Object },
        };
        BuildAtPeace(scene, new Vector2(0, -12), objects.Append((battleObject, new Vector2(0, -8))));
    }

    /// <summary>Builds the island without a battle zone.</summary>
    /// <param name="start">Start position of the hero.</param>
    public static void BuildAtPeace(Scene scene, Vector2 start, IEnumerable<(SceneObject Object, Vector2 Position)> objects)
    {
        scene.Add(Land.Build());
        var level = new LevelBuilder(scene, Land);
        foreach (var (sceneObject, position) in objects)
            Planting.LayZones(level.Put(sceneObject, position), Land);
        level.Finish(start);
    }
}
