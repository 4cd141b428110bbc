using System.Numerics;
using Content.Clips;
using Content.Effects;
using Content.Isles;
using Content.Models;
using Content.Moments;
using Content.Places;
using Content.Theme;
using Engine.Drawing;
using Engine.Navigation;
using Engine.Scenes;
using Engine.Storage;
using Game.Models.Buildings;
using Game.Models.GameZones;
using Game.ObjectComponents;
using Game.ObjectComponents.Buildings;
using Game.Utils;

namespace Content.Buildings;

/// <summary>What stands on the islands of the raiders.</summary>
internal sealed class EnemyBuildings(Assets assets)
{
    /// <summary>Seconds of cheering before the result is shown.</summary>
    private const float CheerSeconds = 3.6f;

    /// <summary>Whoever and whatever stands nearer than this takes part in the capture.</summary>
    private const float Courtyard = 15;

    private static readonly BuildingData Camps = new() { Name = "RaiderCamp" };

    private static readonly Template Remains = new("Remains", static () => new SceneObject
    {
        Components = { new MeshRenderer(Groundwork.Ruins) },
    });

    /// <summary>Has to fall before the island is won.</summary>
    public static BuildingView Camp(string guid, int level, float health)
    {
        var (look, _) = Look(Strongholds.Camp[level]);
        var camp = Standing(look);
        return Finish(camp, guid, look, Target(look, health, Remains));
    }

    /// <summary>Makes a wall that stands in the scene already one that can be broken down. It closes the way until then.</summary>
    public static BuildingView Wall(string guid, SceneObject model, float health)
    {
        var look = Look(model);
        var wall = Standing(look);
        return Finish(wall, guid, look, Target(look, health, remains: null));
    }

    /// <summary>Makes the keep of a model that stands in the scene already.</summary>
    public BuildingView Keep(string guid, SceneObject model, Vector3 gate) => Keep(guid, gate - model.Transform.Position, Look(model), null);

    /// <summary>Stands to the end. When all its guards have fallen, the hero takes it.</summary>
    public BuildingView Keep(string guid, int level)
    {
        var (look, obstacle) = Look(Strongholds.Keep[level]);
        return Keep(guid, new Vector3(0, 0, -5.4f), look, obstacle);
    }

    private CompleteLevelTriggerZone Keep(string guid, Vector3 gate, LevelView look, NavigationObstacle? obstacle)
    {
        var zone = ZoneKinds.Of(Signs.Star, Tone.Reward, "Capture zone", 3);
        zone.Transform.LocalPosition = gate;
        var keep = new CompleteLevelTriggerZone
        {
            BuildingData = assets.Get<BuildingData>("Game/Buildings/Castle"),
            LevelView = look,
            IsEnemy = true,
            IsActive = true,
            Level = 1,
            TriggerZone = zone,
            PlayerMainExitPont = zone.Transform,
            NavMeshObstacle = obstacle,
            FeedbackCastleCapture = Feedbacks.Capture,
            CaptureShow = ShowCapture,
        };
        Finish(keep, guid, look, new OcCastle());
        keep.Object.Add(zone.Object);
        return keep;
    }

    private static void ShowCapture(CompleteLevelTriggerZone castle)
    {
        castle.ShowRewardFX();
        var standards = castle.Object.Scene!.Roots.Where(thing => thing.Name == Forts.Standard.Name
            && Vector3.Distance(thing.Transform.Position, castle.Transform.Position) < Courtyard);
        CastleCaptured.Play(castle.LevelView.Object.GetInChildren<MeshRenderer>()!, Onlookers.Near(castle.Object, Courtyard), [.. standards]);
        castle.Loop.Timers.After(CheerSeconds, () =>
        {
            castle.LoadNextLevel();
            castle.ShowVictoryUI();
        }, unscaled: true).EndWith(castle);
    }

    private static BuildingView Standing(LevelView look) => new()
    {
        BuildingData = Camps,
        LevelView = look,
        IsEnemy = true,
        IsActive = true,
        Level = 1,
        FeedbackDestroy = Feedbacks.Destroy,
    };

    private static OcBuildingTarget Target(LevelView look, float health, Template? remains) => new()
    {
        MaxHealth = health,
        DestroyedTemplate = BuildingFallen.Of(look.Levels[1].ShowGeometry[0]),
        NonDestroyedTemplate = remains,
    };

    private static BuildingView Finish(BuildingView view, string guid, LevelView look, SceneComponent role)
    {
        _ = new SceneObject(guid)
        {
            Layer = CharactersHelper.EnemyLayer,
            Components = { view, new MapGuid(guid), role },
            Children = { look.Object },
        };
        return view;
    }

    private static LevelView Look(SceneObject model)
    {
        model.Add(BuildingClips.Animator());
        var look = new LevelView { Levels = [new LevelViewVo(), new LevelViewVo { ShowGeometry = [model] }] };
        var place = new SceneObject("Look") { Transform = { LocalRotation = model.Transform.Rotation, LocalScale = model.Transform.WorldScale }, Components = { look } };
        foreach (var obstacle in model.Components.OfType<NavigationObstacle>().ToList())
            place.Add(new NavigationObstacle { Center = obstacle.Center, Size = obstacle.Size, Radius = obstacle.Radius });
        return look;
    }

    private static (LevelView Look, NavigationObstacle Obstacle) Look(Mesh mesh)
    {
        var (size, middle) = (mesh.Bounds.Size, mesh.Bounds.Center);
        var obstacle = new NavigationObstacle
        {
            Center = middle with { Y = 0 },
            Size = new Vector2(size.X - 0.8f, size.Z - 0.8f),
        };
        var shown = new SceneObject("Model") { Components = { new MeshRenderer(mesh), BuildingClips.Animator() } };
        var look = new LevelView { Levels = [new LevelViewVo(), new LevelViewVo { ShowGeometry = [shown] }] };
        _ = new SceneObject("Look")
        {
            Transform = { LocalEulerAngles = new Vector3(0, 180, 0) },
            Components = { look, obstacle },
            Children = { shown },
        };
        return (look, obstacle);
    }
}
