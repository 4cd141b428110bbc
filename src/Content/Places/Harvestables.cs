using Content.Clips;
using Content.Definitions;
using Content.Effects;
using Content.Models;
using Content.Moments;
using Content.Screens;
using Content.Theme;
using Content.Units;
using Game.Buildings;
using Game.Entities;
using Game.Harvest;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Places;

/// <summary>Builds all objects that can be harvested. Their names are those of the balance table.</summary>
public sealed class Harvestables(Assets assets)
{
    /// <summary>
    /// Additional range of a fishing rod compared to other tools, in world units. Shoals keep away from the beach.
    /// </summary>
    private const float FishingRangeBonus = 2;

    /// <summary>Size of the shadow of a stump, as a fraction of that of the tree.</summary>
    private const float StumpShadowScale = 0.4f;

    /// <summary>Seconds in which a shoal swims one circle.</summary>
    private const float SwimSeconds = 9;

    /// <summary>Radius in which a sheep blocks the way, in world units.</summary>
    private const float SheepRadius = 0.6f;

    private const float GoldenRatio = 0.618f;

    /// <summary>Coins that appear when an object is cleared for good.</summary>
    private const int HiddenCoins = 5;

    public static IEnumerable<string> Names => [.. HarvestableKind.ByName.Keys, "Sheep"];

    /// <summary>Creates an object that can be harvested.</summary>
    /// <param name="guid">Identifies the object in the saved game, for objects that don't grow back. Null for all others.</param>
    public InteractiveObject Make(string name, string? guid = null)
    {
        if (name == "Sheep")
            return MakeSheep(guid);

        var kind = HarvestableKind.ByName[name];
        return Build(name, kind, [.. CreateStages(kind)], guid);
    }

    private InteractiveObject MakeSheep(string? guid)
    {
        var kind = new HarvestableKind("Scissors", "Shear", WorldEffects.Shear)
        {
            Radius = SheepRadius,
            IndicatorHeight = 1.1f,
            // The hero then picks the wool up to carry it on his back.
            DropsOnTheGround = true,
        };
        var shorn = Sheep.Build(isShorn: true);

        // Units have to walk around it while its wool grows back, too.
        shorn.Add(new NavigationObstacle { Radius = SheepRadius });
        return Build("Sheep", kind, [shorn, Sheep.Build()], guid);
    }

    /// <summary>
    /// Creates an object for a group. Each has its own rotation and animation phase, so that they don't look identical.
    /// </summary>
    /// <param name="number">Index in the group.</param>
    public InteractiveObject Make(string name, int number)
    {
        var harvestable = Make(name);
        var fraction = (0.4f + number * GoldenRatio) % 1;
        harvestable.LevelView.Transform.LocalEulerAngles = new Vector3(0, 360 * fraction, 0);
        foreach (var animator in harvestable.Object.GetAllInChildren<StateAnimator>(withInactive: true))
            animator.Phase = fraction;
        return harvestable;
    }

    /// <summary>
    /// Creates an object that sometimes grows back as a rare variant with a better yield. Only for areas without workers.
    /// </summary>
    public InteractiveObject MakeWild(string name)
    {
        var harvestable = Make(name);
        var kind = HarvestableKind.ByName[name];
        if (kind.RareVariant is not { } variant)
            return harvestable;

        SceneObject[] models = [.. CreateStages(kind with { Model = variant.Model })];
        var levelView = new LevelView { Levels = LevelViewVo.OneByOne(models) };
        harvestable.Object.Add(BuildModel(levelView, models, kind));
        harvestable.Object.Add(new InteractiveObjectVariable
        {
            LevelView = levelView,
            CollectedCurrency = new(assets.Get<CurrencyData>("Game/Currency/" + variant.Good), variant.Amount),
            RequiredBuilding = assets.Get<BuildingData>("Game/Buildings/" + variant.Building),
            Chance = 20,
        });
        return harvestable;
    }

    /// <summary>Creates the models from the harvested to the complete object.</summary>
    private static IEnumerable<SceneObject> CreateStages(HarvestableKind kind)
    {
        if (kind.Model is not { } model)
        {
            var mesh = kind.Whole!();
            var whole = CreateModel(mesh, kind);
            if (kind.IsFished)
                whole.Add(new ZindleAnimator { Clips = Moves.Always(SwimSeconds, new RotationXYZNode { RangeY = (0, 360) }) });
            return [new SceneObject("Nothing"), whole];
        }

        if (kind.FallsOver)
            return [CreateStump(model[Trees.Stump], kind), CreateModel(model[model.First], kind)];

        return Enumerable.Range(model.First, model.Last - model.First + 1).Reverse()
            .Select(stage => CreateModel(model[stage], kind));
    }

    private static SceneObject CreateModel(Mesh mesh, HarvestableKind kind) => new(mesh.Name)
    {
        Transform = { LocalScale = new Vector3(kind.Size) },
        Components = { new MeshRenderer(mesh) { Material = kind.Material, Tint = kind.Tint } },
    };

    /// <summary>Creates a stump. Units walk around it, but closer than around its tree.</summary>
    private static SceneObject CreateStump(Mesh mesh, HarvestableKind kind)
    {
        var stump = CreateModel(mesh, kind);
        stump.Add(new NavigationObstacle { Radius = 0.25f });
        return stump;
    }

    private InteractiveObject Build(string name, HarvestableKind kind, SceneObject[] models, string? guid)
    {
        var levelView = new LevelView { Levels = LevelViewVo.OneByOne(models) };
        var shadow = SoftShadow.Of(1.5f * kind.Size, 1.5f * kind.Size);
        var harvestable = new InteractiveObject
        {
            Shadow = shadow,
            // Stumps have a shadow, too.
            DisableShadowOnZeroLevel = !kind.FallsOver,
            ShouldScaleShadowOnZeroLevel = kind.FallsOver,
            ScaleShadowOnZeroLevel = new Vector3(StumpShadowScale),
            LevelView = levelView,
            ExtraHarvestDistance = kind.IsFished ? FishingRangeBonus : 0,
            RequiresPlayerLevel = kind.PlayerLevel,
            ShouldRepair = guid is null,
            RepairIndicatorOffset2D = new(0, kind.IndicatorHeight),
            ShouldDestroyAfterCollect = guid is not null,
            DestroyCurrency = guid is null ? null : new(assets.Get<CurrencyData>("Game/Currency/RegularCoins"), HiddenCoins),
            DropOnTheGround = kind.DropsOnTheGround,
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
                // This has to be the first child, since the game disables the first obstacle that it finds.
                new SceneObject("Ground")
                {
                    Components = { new NavigationObstacle { Size = new(kind.Length, 0), Radius = kind.Radius * kind.Size } },
                },
                BuildModel(levelView, models, kind),
                shadow,
            },
        };
        if (guid is not null)
            harvestable.Object.Add(new MapGuid(guid));
        if (kind.IsFished)
            AddFishing(harvestable.Object);
        return harvestable;
    }

    private static SceneObject BuildModel(LevelView levelView, SceneObject[] models, HarvestableKind kind)
    {
        var root = new SceneObject("Look") { Components = { levelView } };
        foreach (var stage in models)
        {
            stage.Active = stage == models[^1];
            root.Add(stage);
        }

        if (root.GetInChildren<StateAnimator>(withInactive: true) is null)
        {
            var hitClip = kind.IsStone ? HarvestClips.Jolt : HarvestClips.Hit;
            root.Add(HarvestClips.Animator(kind.FallsOver ? ObjectClips.Bend : hitClip));
        }

        if (!kind.FallsOver)
            return root;

        var show = new HarvestShow(levelView, models[^1], kind.Model![Trees.Falling]);
        return new SceneObject("Stand") { Components = { show }, Children = { root } };
    }

    /// <summary>Makes fishing take time. A ring above the water shows the progress.</summary>
    private void AddFishing(SceneObject shoal)
    {
        var progressImage = WorldSigns.Clock(150, Tone.Buy);
        var interactView = new UiInteractView { ImageProgress = progressImage };
        var fish = Labels.Icon(assets.Get<Picture>(Icons.Folder + "Fish"), 96);
        shoal.Add(WorldSigns.Mark(1.2f).With(interactView.Sized(150, 150).With(WorldSigns.Ring(progressImage, fish))).Object);
        shoal.Add(new InteractiveObjectExtendProcess
        {
            UiInteractView = interactView,
            ProcessDuration = 0.7f,
            StartCharacterTrigger = UnitAnimations.FishCast,
            StartCharacterAnimationClip = PeopleClips.CastLine.Name,
            IdleCharacterTrigger = UnitAnimations.FishWait,
            IdleCharacterAnimationClip = PeopleClips.WaitForFish.Name,
            EndCharacterTrigger = UnitAnimations.FishPull,
            EndCharacterAnimationClip = PeopleClips.PullFish.Name,
        });
    }
}
