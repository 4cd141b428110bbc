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

    /// <param name="fires">In front of the gate.</param>
    /// <param name="aim">Where the ballista aims from then on.</param>
    /// <param name="range">Centre and size of the area that it can hit then.</param>
    public static void Add(IslandBuilder level, BarrierTarget gate, IEnumerable<Vector2> standards,
        IEnumerable<SceneObject> fires, IEnumerable<Vector3> clouds, Vector2 aim, (Vector2 Center, Vector2 Size) range)
    {
        var sky = level.Scene.Add(new SceneObject("Clouds over the gate") { Children = { clouds.Select(Cloud) } });
        var theirs = standards.Select(place => level.Put(Theirs(), place, 180)).ToList();
        var ours = standards.Select(place => level.Put(Ours(), place, 180)).ToList();
        ours.ForEach(static standard => standard.Active = false);
        var area = level.Put(new SceneObject("Ballista range"), range.Center);
        area.Transform.LocalScale = new Vector3(range.Size.X, 0, range.Size.Y);
        var island = new OcOpenIsland
        {
            SortOrder = 1,
            CloudIslandRoot = sky,
            ShowSceneObjects = ours,
            HideSceneObjects = [.. fires.SelectMany(static bowl => bowl.Children)],
            BallistaTargetPoint = level.Put(new SceneObject("Aim behind the gate"), aim),
            BallistaTargetIndicatorMoveZones = [area.Transform],
        };
        var look = new LevelView();
        var ground = new BuildingView { BuildingData = new BuildingData { Name = "GroundBehindGate" }, LevelView = look };
        level.Put(new SceneObject("Ground behind the gate")
        {
            Components = { ground, new MapGuid($"{level.Scene.Name}_ground"), island },
            Children = { new SceneObject("Look") { Components = { look } } },
        }, aim);
        gate.LevelUpBuildings.Add(ground);
        ground.OnLevelUp.Subscribe(_ =>
        {
            theirs.ForEach(static standard => standard.Get<AEventBehaviour>()!.Invoke());
            ground.Loop.Stage.Find<CompleteLevelTriggerZone>()!.ShowHideClouds(island, () =>
            {
                island.Activate(true);
                ours.ForEach(static standard => standard.Get<AEventBehaviour>()!.Invoke());
            });
        }).EndWith(ground);
    }

    private static SceneObject Cloud(Vector3 place, int number) => new("Cloud")
    {
        Transform = { LocalPosition = place, LocalScale = new Vector3(0.42f) },
        Components =
        {
            new MeshRenderer(HomeLife.Clouds[number % HomeLife.Clouds.Length])
            {
                Material = new Material { Emission = 0.4f, Tint = Color.Hex("#F6F9FC") },
                CastsShadow = false,
            },
        },
    };

    private static SceneObject Theirs()
    {
        var (standard, animator) = Standard(CampGear.Standard);
        standard.Add(new DestroyAfterAnimationBehavior { Animator = animator, TriggerName = "destroyed" });
        return standard;
    }

    private static SceneObject Ours()
    {
        var (standard, animator) = Standard(Banners.Ours);
        standard.Add(new PlayAnimationBehavior { Animator = animator, TriggerName = "build" });
        return standard;
    }

    private static (SceneObject Standard, StateAnimator Animator) Standard(Mesh mesh)
    {
        var animator = BuildingClips.Animator();
        return (new SceneObject("Gate standard")
        {
            Transform = { LocalScale = new Vector3(StandardSize) },
            Children = { new SceneObject("Model") { Components = { new MeshRenderer(mesh), animator } } },
        }, animator);
    }
}
