using Content.Buildings;
using Content.Clips;
using Content.Islands;
using Content.Levels;
using Content.Models.Raiders;
using Content.Moments;
using Game.Battle;
using Game.Buildings;
using Game.Effects;
using Game.Entities;
using Game.Tables;
using R3;

namespace Content.Outposts;

/// <summary>
/// The part of an island behind a gate. When the gate has been destroyed, the clouds over it disappear, the raiders' fires go
/// out, their standards fall, and those of the hero take their place.
/// </summary>
internal static class GroundBehindGate
{
    private const float StandardSize = 0.75f;

    /// <param name="standards">Positions of the standards in front of the gate.</param>
    /// <param name="fires">The fires in front of the gate.</param>
    /// <param name="clouds">Positions of the clouds.</param>
    /// <param name="aim">Position at which the ballista aims when the gate has been destroyed.</param>
    /// <param name="range">Centre and size of the area that the ballista can hit then.</param>
    public static void Add(IslandBuilder level, BarrierTarget gate, IEnumerable<Vector2> standards,
        IEnumerable<SceneObject> fires, IEnumerable<Vector3> clouds, Vector2 aim, (Vector2 Center, Vector2 Size) range)
    {
        var cloudRoot = level.Scene.Add(new SceneObject("Clouds over the gate") { Children = { clouds.Select(CreateCloud) } });
        var enemyStandards = standards.Select(position => level.Put(CreateEnemyStandard(), position, 180)).ToList();
        var ownStandards = standards.Select(position => level.Put(CreateOwnStandard(), position, 180)).ToList();
        ownStandards.ForEach(static standard => standard.Active = false);

        var area = level.Put(new SceneObject("Ballista range"), range.Center);
        area.Transform.LocalScale = new Vector3(range.Size.X, 0, range.Size.Y);
        var island = new OcOpenIsland
        {
            SortOrder = 1,
            CloudIslandRoot = cloudRoot,
            ShowSceneObjects = ownStandards,
            HideSceneObjects = [.. fires.SelectMany(static bowl => bowl.Children)],
            BallistaTargetPoint = level.Put(new SceneObject("Aim behind the gate"), aim),
            BallistaTargetIndicatorMoveZones = [area.Transform],
        };

        var levelView = new LevelView();
        var ground = new BuildingView { BuildingData = new BuildingData { Name = "GroundBehindGate" }, LevelView = levelView };
        level.Put(new SceneObject("Ground behind the gate")
        {
            Components = { ground, new MapGuid($"{level.Scene.Name}_ground"), island },
            Children = { new SceneObject("Look") { Components = { levelView } } },
        }, aim);

        gate.LevelUpBuildings.Add(ground);
        ground.OnLevelUp.Subscribe(_ =>
        {
            enemyStandards.ForEach(static standard => standard.Get<AEventBehaviour>()!.Invoke());
            ground.Loop.Stage.Find<CompleteLevelTriggerZone>()!.ShowHideClouds(island, () =>
            {
                island.Activate(active: true);
                ownStandards.ForEach(static standard => standard.Get<AEventBehaviour>()!.Invoke());
            });
        }).EndWith(ground);
    }

    private static SceneObject CreateCloud(Vector3 position, int number) => new("Cloud")
    {
        Transform = { LocalPosition = position, LocalScale = new Vector3(0.42f) },
        Components =
        {
            new MeshRenderer(HomeLife.Clouds[number % HomeLife.Clouds.Length])
            {
                Material = new Material { Emission = 0.4f, Tint = Color.Hex("#F6F9FC") },
                CastsShadow = false,
            },
        },
    };

    private static SceneObject CreateEnemyStandard()
    {
        var (standard, animator) = CreateStandard(CampGear.Standard);
        standard.Add(new DestroyAfterAnimationBehavior { Animator = animator, TriggerName = "destroyed" });
        return standard;
    }

    private static SceneObject CreateOwnStandard()
    {
        var (standard, animator) = CreateStandard(Banners.Ours);
        standard.Add(new PlayAnimationBehavior { Animator = animator, TriggerName = "build" });
        return standard;
    }

    private static (SceneObject Standard, StateAnimator Animator) CreateStandard(Mesh mesh)
    {
        var animator = BuildingClips.Animator();
        var standard = new SceneObject("Gate standard")
        {
            Transform = { LocalScale = new Vector3(StandardSize) },
            Children = { new SceneObject("Model") { Components = { new MeshRenderer(mesh), animator } } },
        };
        return (standard, animator);
    }
}
