using System.Numerics;
using Content.Clips;
using Content.Definitions;
using Content.Effects;
using Content.Models;
using Content.Moments;
using Content.Units;
using Engine.Animation;
using Engine.Drawing;
using Engine.Navigation;
using Engine.Scenes;
using Engine.Storage;
using Game.Models.Buildings;
using Game.Models.GameZones;
using Game.Models.Sounds;
using Game.Models.Weapons;
using Game.ObjectComponents;
using Game.ObjectComponents.Buildings;

namespace Content.Places;

/// <summary>Everything that is struck, cut and fished, by the names under which the balance table knows it.</summary>
public sealed class Harvestables(Assets assets)
{
    private static readonly Dictionary<string, Kind> Kinds = new()
    {
        ["Oak"] = Tree(Trees.Oak),
        ["Pine"] = Tree(Trees.Pine),
        ["Blossom"] = Tree(Trees.Blossom),
        ["OldOak"] = Tree(Trees.Oak) with { Size = 1.5f },
        ["Thicket"] = new("Axe", "Chop", WorldEffects.ChopWood) { Whole = static () => Nature.Thicket },
        ["Rock"] = Stone(Nature.Rock),
        ["Rubble"] = new("Pickaxe", "Mine", WorldEffects.ChopStone) { Whole = static () => Props.RubbleHeap },
        ["Boulder"] = Stone(Nature.Rock) with { Size = 1.5f },
        ["Wall"] = new("Pickaxe", "Mine", WorldEffects.ChopStone) { Whole = static () => Props.OldWall },
        ["Shoal"] = new("FishingRod", "Splash", WorldEffects.Splash) { Whole = static () => Nature.Shoal },
    };

    public static IEnumerable<string> Names => [.. Kinds.Keys, "Sheep"];

    /// <param name="guid">Given for what is cleared once and for all.</param>
    public InteractiveObject Make(string name, string? guid = null)
    {
        if (name == "Sheep")
            return Finish(name, new Kind("Scissors", "Shear", null), [Sheep.Build(isShorn: true), Sheep.Build()], guid);
        var kind = Kinds[name];
        var stages = kind.Model is { } model
            ? Enumerable.Range(model.First, model.Last - model.First + 1).Reverse()
                // A tree stays whole until it falls.
                .Select(stage => Look(model[kind.Falls && stage < model.Last ? model.First : stage], kind))
            : [new SceneObject("Nothing"), Look(kind.Whole!(), kind)];
        return Finish(name, kind, [.. stages], guid);
    }

    private static Kind Tree(StagedModel model) => new("Axe", "Chop", WorldEffects.ChopWood)
    {
        Model = model,
        Material = Surfaces.Leafy,
        Falls = true,
    };

    private static Kind Stone(StagedModel model) => new("Pickaxe", "Mine", WorldEffects.ChopStone) { Model = model };

    private static SceneObject Look(Mesh mesh, Kind kind) => new(mesh.Name)
    {
        Transform = { LocalScale = new Vector3(kind.Size) },
        Components = { new MeshRenderer(mesh) { Material = kind.Material } },
    };

    private InteractiveObject Finish(string name, Kind kind, SceneObject[] stages, string? guid)
    {
        var look = new LevelView { Levels = LevelViewVo.OneByOne(stages) };
        var harvestable = new InteractiveObject
        {
            LevelView = look,
            ShouldRepair = guid is null,
            ShouldDestroyAfterCollect = guid is not null,
            SoundDamage = assets.Get<SoundFxData>(SoundList.Folder + kind.Sound),
            VfxCollect = kind.Effect,
            VfxCollectComplete = kind.Effect,
            VfxDestroy = kind.Effect,
        };
        var root = new SceneObject("Look") { Components = { look } };
        foreach (var stage in stages)
        {
            stage.Active = stage == stages[^1];
            root.Add(stage);
        }

        if (root.GetInChildren<StateAnimator>(withInactive: true) is null)
            root.Add(HarvestClips.Animator());
        if (kind is { Falls: true, Model: { } tree })
            root.Add(new HarvestShow(tree[tree.First], kind.Material, kind.Size));
        _ = new SceneObject(name)
        {
            Components =
            {
                harvestable,
                new OcWeaponTarget { WeaponData = assets.Get<WeaponData>("Game/Weapons/" + kind.Tool) },
            },
            Children =
            {
                root,
                new SceneObject("Ground") { Components = { new NavigationObstacle { Radius = 0.4f * kind.Size } } },
            },
        };
        if (guid is not null)
            harvestable.Object.Add(new MapGuid(guid));
        return harvestable;
    }

    /// <param name="Effect">Flies about with every blow.</param>
    private sealed record Kind(string Tool, string Sound, Template? Effect)
    {
        /// <summary>Goes down in stages, of which the last one remains.</summary>
        public StagedModel? Model { get; init; }

        /// <summary>Or is there or not.</summary>
        public Func<Mesh>? Whole { get; init; }

        public Material Material { get; init; } = Material.Plain;

        public float Size { get; init; } = 1;

        public bool Falls { get; init; }
    }
}
