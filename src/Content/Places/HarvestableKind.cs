using Content.Effects;
using Content.Models;
using Content.Moments;

namespace Content.Places;

/// <summary>A kind of objects that can be harvested: its tool, its model, and how it behaves.</summary>
/// <param name="Effect">Particle effect of each hit.</param>
internal sealed record HarvestableKind(string Tool, string Sound, Template? Effect)
{
    /// <summary>All kinds but sheep, which have a model of their own. Their names are those of the balance table.</summary>
    public static readonly IReadOnlyDictionary<string, HarvestableKind> ByName = new Dictionary<string, HarvestableKind>
    {
        ["Oak"] = Tree(Trees.Oak),
        ["Pine"] = Tree(Trees.Pine),
        ["Blossom"] = Tree(Trees.Blossom),
        ["OldOak"] = Hard(Tree(Trees.Oak)),
        ["Thicket"] = new("Axe", "Chop", WorldEffects.ChopWood) { Whole = static () => Nature.Thicket },
        ["Rock"] = Stone(Nature.Rock) with { RareVariant = new(Nature.Vein, "Nugget", Amount: 25, "BuildingQuarryHut") },
        ["Rubble"] = new("Pickaxe", "Mine", WorldEffects.ChopStone) { Whole = static () => Props.RubbleHeap },
        ["Boulder"] = Hard(Stone(Nature.Rock)),
        ["Crag"] = Hard(Stone(Nature.Rock)) with { PlayerLevel = 5 },
        ["Wall"] = new("Pickaxe", "Mine", WorldEffects.ChopStone) { Whole = static () => Props.OldWall, Length = 1.6f },
        ["Shoal"] = new("FishingRod", "Splash", WorldEffects.Splash) { Whole = static () => Nature.Shoal, IsFished = true },
    };

    public bool IsStone => Tool == "Pickaxe";

    public Template? LastEffect => IsStone ? WorldEffects.BreakStone : Effect;

    /// <summary>Model with several stages. The last one remains when it has been harvested.</summary>
    public StagedModel? Model { get; init; }

    /// <summary>Model without stages, for objects that disappear when they have been harvested.</summary>
    public Func<Mesh>? Whole { get; init; }

    public Material Material { get; init; } = Material.Plain;

    public Color Tint { get; init; } = Color.White;

    public float Size { get; init; } = 1;

    /// <summary>Radius in which it blocks the way, in world units, at normal size.</summary>
    public float Radius { get; init; } = 0.4f;

    /// <summary>Length of the obstacle between its rounded ends, for long objects such as walls.</summary>
    public float Length { get; init; }

    public bool IsFished { get; init; }

    /// <summary>Whether the yield lies on the ground first, instead of flying to the hero.</summary>
    public bool DropsOnTheGround { get; init; }

    /// <summary>Level that the player needs to harvest it. 0 for no requirement.</summary>
    public int PlayerLevel { get; init; }

    /// <summary>Vertical offset of the indicator that shows when it will have grown back.</summary>
    public float IndicatorHeight { get; init; }

    public RareVariant? RareVariant { get; init; }

    /// <summary>Whether it stays complete until the last hit and then falls over.</summary>
    public bool FallsOver { get; init; }

    /// <summary>A tree. Its kind has no effect, as <see cref="HarvestShow"/> plays one.</summary>
    private static HarvestableKind Tree(StagedModel model) => new("Axe", "Chop", Effect: null)
    {
        Model = model,
        Material = Surfaces.Leafy,
        FallsOver = true,
    };

    private static HarvestableKind Stone(StagedModel model) => new("Pickaxe", "Mine", WorldEffects.ChopStone)
    {
        Model = model,
        Radius = 0.7f,
    };

    /// <summary>A larger variant of a kind. Its tint shows that it needs a better tool.</summary>
    private static HarvestableKind Hard(HarvestableKind kind) =>
        kind with { Size = 1.5f, Tint = Color.Hex("#988AB8"), DropsOnTheGround = true };
}

/// <summary>A variant with a better yield, which sometimes grows back instead.</summary>
/// <param name="Building">Building that the player needs before this variant can appear.</param>
internal sealed record RareVariant(StagedModel Model, string Good, int Amount, string Building);
