using Content.Clips;
using Content.Effects;
using Content.Models;
using Content.Moments;
using Game.Buildings;

namespace Content.Buildings;

/// <summary>Creates the models of a building on the home island: its plot, and one for each level.</summary>
internal static class BuildingModels
{
    /// <summary>Rotation of buildings, in degrees. They face south, where the camera is.</summary>
    private const float SouthRotation = 180;

    /// <summary>
    /// Distance by which units may enter the bounds of a building, in world units. Their corners are mostly empty.
    /// </summary>
    private const float BoundsTolerance = 0.35f;

    /// <summary>Height of the block on which the miniature of a building stands, in world units.</summary>
    private const float MiniatureBlockHeight = 0.47f;

    /// <summary>Maximum width and depth of a miniature, in world units.</summary>
    private const float MaxMiniatureSize = 1.9f;

    /// <summary>Scale of the miniatures of small buildings.</summary>
    private const float MaxMiniatureScale = 0.42f;

    /// <summary>Height of fireworks above the roof, in world units.</summary>
    public const float FireworkHeight = 2.5f;

    /// <summary>Distance between two fireworks, in world units.</summary>
    private const float FireworkDistance = 3;

    /// <summary>Creates the model of each level. Level 0 is the plot.</summary>
    public static LevelView CreateLevelView(BuildingPlan plan)
    {
        var plot = CreatePlot(plan);
        var steps = new SceneObject("Steps");
        var levelView = new LevelView
        {
            InstantiateTemplatesRoots = steps.Transform,
            Levels =
            [
                new LevelViewVo { ShowGeometry = [plot] },
                .. Enumerable.Range(1, plan.Model.Last).Select(level => new LevelViewVo
                {
                    HideGeometry = [plot],
                    InstantiateTemplates = [CreateLevelTemplate(plan, level)],
                }),
            ],
        };
        _ = new SceneObject("Look")
        {
            Transform = { LocalEulerAngles = new Vector3(0, SouthRotation, 0) },
            Components = { levelView },
            Children = { plot, steps },
        };
        return levelView;
    }

    private static SceneObject CreatePlot(BuildingPlan plan)
    {
        var offer = CreateOffer(plan.Model[1]);
        if (plan.IsLandmark)
        {
            var miniature = offer.Children[0];
            miniature.Add(CreateUnlockAnimator());
        }

        var number = HomeLooks.InOrder.TakeWhile(look => look.Id != plan.Id).Count();
        var tenant = EmptyPlot.CreateTenant(number);
        var markedOffer = MarkOut(offer);
        var markedTenant = MarkOut(tenant);
        return new SceneObject("Plot")
        {
            Components = { new EmptyPlot(markedOffer, markedTenant) },
            Children = { markedOffer, markedTenant },
        };
    }

    /// <summary>Creates a block with a miniature of the building, which shows what can be built here.</summary>
    private static SceneObject CreateOffer(Mesh building)
    {
        var size = building.Bounds.Size;
        var scale = MathF.Min(MaxMiniatureScale, MaxMiniatureSize / MathF.Max(size.X, size.Z));
        return new SceneObject("Beginning")
        {
            Components =
            {
                new MeshRenderer(Groundwork.OpenPlot),
                // The block on which the miniature stands.
                new NavigationObstacle { Size = new Vector2(1.4f, 1.2f) },
            },
            Children =
            {
                new SceneObject("Promise")
                {
                    Transform =
                    {
                        LocalPosition = new Vector3(0, MiniatureBlockHeight, 0),
                        LocalScale = new Vector3(scale),
                    },
                    Components = { new MeshRenderer(building) },
                },
            },
        };
    }

    private static StateAnimator CreateUnlockAnimator() =>
    [
        new AnimatorLayer("Promise")
        {
            new("idle", BuildingClips.Stand),
            new("unlock", BuildingClips.Unlock) { Blend = 0, HoldsLastPose = true },
        },
    ];

    /// <summary>Marks out the plot with pegs and cords. They cast no shadows, since those would be dotted lines.</summary>
    private static SceneObject MarkOut(SceneObject content) => new("Marked out")
    {
        Components = { new MeshRenderer(Groundwork.Plot) { CastsShadow = false } },
        Children = { content },
    };

    /// <summary>Creates a template for the model of a level. The mesh is generated when it is first used.</summary>
    private static Template CreateLevelTemplate(BuildingPlan plan, int level) => new($"{plan.Model.Name} {level}", () =>
    {
        var mesh = plan.Model[level];
        var size = mesh.Bounds.Size;
        var walls = new NavigationObstacle
        {
            Center = mesh.Bounds.Center with { Y = 0 },
            Size = new Vector2(MathF.Max(0.5f, size.X - 2 * BoundsTolerance), MathF.Max(0.5f, size.Z - 2 * BoundsTolerance)),
        };
        var levelModel = new SceneObject
        {
            Components = { walls },
            Children =
            {
                new SceneObject("Model")
                {
                    Components =
                    {
                        new MeshRenderer(mesh), BuildingClips.Animator(),
                        new BuildingShow(plan.Model, level, plan.CreateGainSign),
                    },
                    Children = { Hearth.Of(mesh) },
                },
            },
        };

        // Adds obstacles for details at the edge, such as a porter's cart.
        ModelObstacles.AddTo(levelModel, mesh);
        if (plan.IsLandmark)
            AddFireworkPositions(levelModel, mesh);
        return levelModel;
    });

    private static void AddFireworkPositions(SceneObject levelModel, Mesh mesh)
    {
        for (var i = -1; i < 2; i++)
        {
            levelModel.Add(new SceneObject(OcUpgradeTrigger.FxSpawnPointName)
            {
                Transform = { LocalPosition = new Vector3(i * FireworkDistance, mesh.Bounds.Max.Y + FireworkHeight, 0) },
            });
        }
    }
}
