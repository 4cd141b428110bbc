using Content.Clips;
using Content.Effects;
using Content.Models;
using Content.Places;
using Content.Screens;
using Game.Harvest;
using Game.Units;
using Zindle.Animator;

namespace Content.Buildings;

/// <summary>
/// Obstacles on abandoned plots, such as thickets and walls. They have to be cleared once before the plot can be used.
/// </summary>
internal static class Overgrowth
{
    /// <summary>Radius that is highlighted while a mission asks the player to clear the plot, in world units.</summary>
    private const float HighlightRadius = 2.9f;

    private static readonly Color Gold = Color.Hex("#FFE27A");

    /// <summary>Obstacles along the front of the plot, each with a slightly different rotation.</summary>
    private static readonly (Vector3 Position, float Turn)[] Obstacles =
        [(new(-2.2f, 0, -2.55f), 168), (new(0, 0, -2.59f), 356), (new(2.2f, 0, -2.55f), 190)];

    /// <summary>Decoration along the other edges. It can't be harvested, and disappears with the obstacles.</summary>
    private static readonly (Vector3 Position, float Turn, float Size)[] Weeds =
        [(new(-3.2f, 0, 1.6f), 20, 0.6f), (new(3.1f, 0, 0.3f), 130, 0.7f), (new(1.9f, 0, 2.1f), 250, 0.5f)];

    private static Mesh Ring => field ??= Shapes.Ring(HighlightRadius, 0.09f, 44, 4).Turn(90, 0, 0).Paint(Gold)
        .ToMesh("Clearing", Finish.Bright);

    /// <param name="kind">Name of the harvestable object: "Thicket" needs an axe, "Wall" a pickaxe.</param>
    public static BuildingPlan BarredBy(this BuildingPlan plan, Assets assets, string kind)
    {
        var harvestables = Obstacles.Select((obstacle, index) =>
        {
            var harvestable = new Harvestables(assets).Make(kind, $"{plan.Id} {kind} {index}");
            harvestable.Transform.LocalPosition = obstacle.Position;
            harvestable.Transform.LocalEulerAngles = new Vector3(0, obstacle.Turn, 0);
            return harvestable;
        }).ToArray();

        var ringAnimator = Motions.Pop();
        var ring = CreateRing(ringAnimator);
        var weeds = CreateWeeds();
        plan.Parts.AddRange([.. harvestables.Select(static harvestable => harvestable.Object), ring, weeds]);
        plan.Roles.Add(new OcUnlockBuildingByDestroyResources
        {
            Resources = harvestables,
            HiddenDuringConstructionRoot = weeds,
            LightingCuttingAreaZindleAnimator = ringAnimator,
        });
        return plan;
    }

    /// <summary>Creates the ring that highlights the plot.</summary>
    private static SceneObject CreateRing(ZindleAnimator animator) => new("Light")
    {
        Active = false,
        Transform = { LocalPosition = new Vector3(0, 0.1f, -1.9f) },
        Components =
        {
            new MeshRenderer(Ring) { CastsShadow = false, Material = Material.Plain with { Glow = Gold } },
            animator,
        },
        Children =
        {
            new SceneObject("Glow")
            {
                Components =
                {
                    new Halo(HighlightRadius, HighlightRadius, Gold.WithAlpha(0.4f)) { LiesFlat = true, Flicker = 0.3f },
                },
            },
        },
    };

    private static SceneObject CreateWeeds() => new("Weeds")
    {
        Children =
        {
            Weeds.Select(static weed => new SceneObject("Weed")
            {
                Transform =
                {
                    LocalPosition = weed.Position,
                    LocalEulerAngles = new Vector3(0, weed.Turn, 0),
                    LocalScale = new Vector3(weed.Size),
                },
                Components = { new MeshRenderer(Nature.Bush), HarvestClips.Animator(HarvestClips.Hit) },
            }),
        },
    };

    /// <summary>Adds a tree beside the building, which is removed when the building needs the space.</summary>
    /// <param name="level">Level at which the building needs the space.</param>
    public static BuildingPlan GrowingOver(this BuildingPlan plan, Assets assets, string kind, Vector3 position, int level)
    {
        var harvestable = new Harvestables(assets).Make(kind);
        harvestable.Transform.LocalPosition = position;
        plan.Parts.Add(harvestable.Object);
        plan.Roles.Add(new OcResourcesDestroyByLevelUp
        {
            ResourcesDestroyByLevel = new Dictionary<int, IReadOnlyList<CollectedResource>> { [level] = [harvestable] },
        });
        return plan;
    }
}
