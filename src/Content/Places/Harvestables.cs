using Content.Clips;
using Content.Definitions;
using Content.Effects;
using Content.Models;
using Content.Moments;
using Content.Screens;
using Content.Theme;
using Content.Units;
using Game.Battle;
using Game.Buildings;
using Game.Effects;
using Game.Entities;
using Game.Equipment;
using Game.Goods;
using Game.Harvest;
using Game.Ui;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Places;

/// <summary>Everything that is struck, cut and fished, by the names under which the balance table knows it.</summary>
public sealed class Harvestables(Assets assets)
{
    /// <summary>Shoals keep off the beach: units that a line reaches further than an axe.</summary>
    private const float Line = 2;

    /// <summary>Of its tree's.</summary>
    private const float StumpShadow = 0.4f;

    /// <summary>In which a shoal goes once round its middle.</summary>
    private const float SwimSeconds = 9;

    /// <summary>The ground that a sheep takes up: from its middle almost to its nose.</summary>
    private const float Flank = 0.6f;

    private const float GoldenRatio = 0.618f;

    /// <summary>Coins that somebody has hidden where nobody has cleared the ground for years.</summary>
    private const int Hidden = 5;

    private static readonly Dictionary<string, Kind> Kinds = new()
    {
        ["Oak"] = Tree(Trees.Oak),
        ["Pine"] = Tree(Trees.Pine),
        ["Blossom"] = Tree(Trees.Blossom),
        ["OldOak"] = Hard(Tree(Trees.Oak)),
        ["Thicket"] = new("Axe", "Chop", WorldEffects.ChopWood) { Whole = static () => Nature.Thicket },
        ["Rock"] = Stone(Nature.Rock) with { Rarity = new(Nature.Vein, "Nugget", 5, "BuildingQuarryHut") },
        ["Rubble"] = new("Pickaxe", "Mine", WorldEffects.ChopStone) { Whole = static () => Props.RubbleHeap },
        ["Boulder"] = Hard(Stone(Nature.Rock)),
        ["Wall"] = new("Pickaxe", "Mine", WorldEffects.ChopStone) { Whole = static () => Props.OldWall, Length = 1.6f },
        ["Shoal"] = new("FishingRod", "Splash", WorldEffects.Splash) { Whole = static () => Nature.Shoal, IsFished = true },
    };

    public static IEnumerable<string> Names => [.. Kinds.Keys, "Sheep"];

    /// <param name="guid">Given for what is cleared once and for all.</param>
    public InteractiveObject Make(string name, string? guid = null)
    {
        if (name == "Sheep")
        {
            var shorn = Sheep.Build(isShorn: true);
            // It stays where it is: nobody walks through it while its wool grows.
            shorn.Add(new NavigationObstacle { Radius = Flank });
            return Finish(name, new Kind("Scissors", "Shear", WorldEffects.Shear) { Room = Flank, Left = 1.1f }, [shorn, Sheep.Build()], guid);
        }

        var kind = Kinds[name];
        return Finish(name, kind, [.. Stages(kind)], guid);
    }

    /// <summary>Turns it and gives it its own pace: of those that stand together none shall be the twin of another.</summary>
    /// <param name="number">Among them.</param>
    public InteractiveObject Make(string name, int number)
    {
        var harvestable = Make(name);
        var share = (0.4f + number * GoldenRatio) % 1;
        harvestable.LevelView.Transform.LocalEulerAngles = new Vector3(0, 360 * share, 0);
        foreach (var animator in harvestable.Object.GetAllInChildren<StateAnimator>(withInactive: true))
            animator.Phase = share;
        return harvestable;
    }

    /// <summary>For places where only the hero harvests: now and then it grows again with something better in it.</summary>
    public InteractiveObject MakeWild(string name)
    {
        var (harvestable, kind) = (Make(name), Kinds[name]);
        if (kind.Rarity is not { } rarity)
            return harvestable;
        SceneObject[] stages = [.. Stages(kind with { Model = rarity.Model })];
        var look = new LevelView { Levels = LevelViewVo.OneByOne(stages) };
        harvestable.Object.Add(Stand(look, stages, kind));
        harvestable.Object.Add(new InteractiveObjectVariable
        {
            LevelView = look,
            CollectedCurrency = new(assets.Get<CurrencyData>("Game/Currency/" + rarity.Good), rarity.Amount),
            RequiredBuilding = assets.Get<BuildingData>("Game/Buildings/" + rarity.Building),
            Chance = 20,
        });
        return harvestable;
    }

    /// <summary>What is left comes first, the whole last.</summary>
    private static IEnumerable<SceneObject> Stages(Kind kind)
    {
        if (kind.Model is not { } model)
        {
            var mesh = kind.Whole!();
            var whole = Look(mesh, kind);
            if (kind.IsFished)
                whole.Add(new ZindleAnimator { Clips = Moves.Always(SwimSeconds, new RotationXYZNode { RangeY = (0, 360) }) });
            return [new SceneObject("Nothing"), whole];
        }

        return kind.Falls
            ? [Stump(model[Trees.Stump], kind), Look(model[model.First], kind)]
            : Enumerable.Range(model.First, model.Last - model.First + 1).Reverse().Select(stage => Look(model[stage], kind));
    }

    /// <summary>Its chips fly with the moments of <see cref="HarvestShow"/>.</summary>
    private static Kind Tree(StagedModel model) => new("Axe", "Chop", null)
    {
        Model = model,
        Material = Surfaces.Leafy,
        Falls = true,
    };

    private static Kind Stone(StagedModel model) => new("Pickaxe", "Mine", WorldEffects.ChopStone)
    {
        Model = model,
        Room = 0.7f,
    };

    /// <summary>One sees that the first tool won't do.</summary>
    private static Kind Hard(Kind kind) => kind with { Size = 1.5f, Tint = Color.Hex("#988AB8") };

    private static SceneObject Look(Mesh mesh, Kind kind) => new(mesh.Name)
    {
        Transform = { LocalScale = new Vector3(kind.Size) },
        Components = { new MeshRenderer(mesh) { Material = kind.Material, Tint = kind.Tint } },
    };

    /// <summary>Nobody walks through it. It takes less room than its tree.</summary>
    private static SceneObject Stump(Mesh mesh, Kind kind)
    {
        var stump = Look(mesh, kind);
        stump.Add(new NavigationObstacle { Radius = 0.25f });
        return stump;
    }

    private InteractiveObject Finish(string name, Kind kind, SceneObject[] stages, string? guid)
    {
        var look = new LevelView { Levels = LevelViewVo.OneByOne(stages) };
        var shadow = SoftShadow.Of(1.5f * kind.Size, 1.5f * kind.Size);
        var harvestable = new InteractiveObject
        {
            Shadow = shadow,
            // A stump throws one, too.
            DisableShadowOnZeroLevel = !kind.Falls,
            ShouldScaleShadowOnZeroLevel = kind.Falls,
            ScaleShadowOnZeroLevel = new Vector3(StumpShadow),
            LevelView = look,
            FurtherReach = kind.IsFished ? Line : 0,
            ShouldRepair = guid is null,
            RepairIndicatorOffset2D = new(0, kind.Left),
            ShouldDestroyAfterCollect = guid is not null,
            DestroyCurrency = guid is null ? null : new(assets.Get<CurrencyData>("Game/Currency/RegularCoins"), Hidden),
            // What is so large lies all about when it breaks.
            DropOnTheGround = kind.Size > 1,
            SoundDamage = assets.Get<SoundFxData>(SoundList.Folder + kind.Sound),
            SoundDestroy = kind.IsStone ? assets.Get<SoundFxData>(SoundList.Folder + "RockBreak") : null,
            VfxCollect = kind.Effect,
            VfxCollectComplete = kind.LastEffect,
            VfxDestroy = kind.LastEffect,
        };
        _ = new SceneObject(name)
        {
            Components =
            {
                harvestable,
                new OcWeaponTarget { WeaponData = assets.Get<WeaponData>("Game/Weapons/" + kind.Tool) },
            },
            Children =
            {
                // Before the rest: the rules open the first obstacle that they find.
                new SceneObject("Ground")
                {
                    Components = { new NavigationObstacle { Size = new(kind.Length, 0), Radius = kind.Room * kind.Size } },
                },
                Stand(look, stages, kind),
                shadow,
            },
        };
        if (guid is not null)
            harvestable.Object.Add(new MapGuid(guid));
        if (kind.IsFished)
            LetBite(harvestable.Object);
        return harvestable;
    }

    private static SceneObject Stand(LevelView look, SceneObject[] stages, Kind kind)
    {
        var root = new SceneObject("Look") { Components = { look } };
        foreach (var stage in stages)
        {
            stage.Active = stage == stages[^1];
            root.Add(stage);
        }

        if (root.GetInChildren<StateAnimator>(withInactive: true) is null)
            root.Add(HarvestClips.Animator(kind.Falls ? Verbs.Bend : kind.IsStone ? HarvestClips.Jolt : HarvestClips.Hit));
        if (!kind.Falls)
            return root;
        var show = new HarvestShow(look, stages[^1], kind.Model![Trees.Falling]);
        return new SceneObject("Stand") { Components = { show }, Children = { root } };
    }

    /// <summary>Whoever casts his line has to wait: a ring over the water shows how long.</summary>
    private void LetBite(SceneObject shoal)
    {
        var clock = WorldSigns.Clock(150, Tone.Buy);
        var ring = new UiInteractView { ImageProgress = clock };
        var fish = Labels.Icon(assets.Get<Picture>(Icons.Folder + "Fish"), 96);
        shoal.Add(WorldSigns.Mark(1.2f).With(ring.Sized(150, 150).With(WorldSigns.Ring(clock, fish))).Object);
        shoal.Add(new InteractiveObjectExtendProcess
        {
            UiInteractView = ring,
            ProcessDuration = 0.7f,
            StartCharacterTrigger = "fishCast",
            StartCharacterAnimationClip = PeopleClips.CastLine.Name,
            IdleCharacterTrigger = "fishWait",
            IdleCharacterAnimationClip = PeopleClips.WaitForFish.Name,
            EndCharacterTrigger = "fishPull",
            EndCharacterAnimationClip = PeopleClips.PullFish.Name,
        });
    }

    /// <param name="Effect">Flies about with every blow.</param>
    private sealed record Kind(string Tool, string Sound, Template? Effect)
    {
        public bool IsStone => Tool == "Pickaxe";

        public Template? LastEffect => IsStone ? WorldEffects.BreakStone : Effect;

        /// <summary>Goes down in stages, of which the last one remains.</summary>
        public StagedModel? Model { get; init; }

        /// <summary>Or is there or not.</summary>
        public Func<Mesh>? Whole { get; init; }

        public Material Material { get; init; } = Material.Plain;

        public Color Tint { get; init; } = Color.White;

        public float Size { get; init; } = 1;

        /// <summary>From its middle to where one can walk, at common size.</summary>
        public float Room { get; init; } = 0.4f;

        /// <summary>Between the middles of its round ends, for what isn't round: nobody walks through half of it.</summary>
        public float Length { get; init; }

        public bool IsFished { get; init; }

        /// <summary>Height of what is left of it: above that one sees how soon it will be whole again.</summary>
        public float Left { get; init; }

        public Rarity? Rarity { get; init; }

        /// <summary>Stays whole until the last blow, and then falls.</summary>
        public bool Falls { get; init; }
    }

    /// <param name="Building">Without it nobody knows how to find this.</param>
    private sealed record Rarity(StagedModel Model, string Good, int Amount, string Building);
}
