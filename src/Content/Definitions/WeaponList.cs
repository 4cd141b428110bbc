using Content.Clips;
using Content.Models;
using Content.Outposts;
using Content.Units;
using Game.Units;

namespace Content.Definitions;

/// <summary>Weapons and tools. Better ones are variants of the basic one and are held in the same way.</summary>
internal sealed class WeaponList(Assets assets) : DefinitionList<WeaponData>(assets, "Game/Weapons")
{
    /// <summary>The kinds of weapons and tools that the hero can own, with their animation clips.</summary>
    public static readonly IReadOnlyList<(string Name, string Clip, StagedModel Model)> Owned =
    [
        ("Sword", BattleClips.Strike.Name, Gear.Sword), ("Axe", "Chop", Gear.Axe),
        ("Pickaxe", "Mine", Gear.Pickaxe), ("Scissors", "Shear", Gear.Scissors),
        ("FishingRod", "Fish", Gear.Rod),
    ];

    /// <summary>The hero's sword hits all enemies in front of him.</summary>
    private static readonly AttackSettingMeleeData Slash = new()
    {
        ShouldUseSplashDamage = true,
        SplashRange = 2.4f,
        SplashAngle = 150,
        StartAttackRandomDelay = 0,
    };

    private static readonly AttackSettingMeleeData Work = new() { StartAttackRandomDelay = 0 };

    /// <summary>Damage of axes and pickaxes to gates and walls, compared with the sword that the hero uses for enemies.</summary>
    private const float DamageToBarriers = 1.25f;

    /// <summary>Endings of the variants' names, in the order of <see cref="Grades.All"/>.</summary>
    private static readonly string[] NameEndings = ["", "Steel", "Gold", "Crown", "Royal"];

    /// <summary>
    /// Weights of the swords, in the order of <see cref="Grades.All"/>. With a heavier one, the hero strikes less often, but
    /// causes more damage each time.
    /// </summary>
    private static readonly float[] SwordWeights = [1, 0.9f, 1.1f, 1, 1.2f];

    protected override IEnumerable<WeaponData> Make()
    {
        yield return new WeaponData
        {
            Name = "Default",
            AnimationTrigger = UnitAnimations.Attack,
            AnimationClipName = BattleClips.Strike.Name,
        };
        foreach (var (kind, clip, model) in Owned)
        {
            var variants = Enumerable.Range(1, NameEndings.Length - 1)
                .Select(grade => Weapon(kind, clip, model, grade, variants: [])).ToArray();
            yield return Weapon(kind, clip, model, grade: 0, variants);
            foreach (var variant in variants)
                yield return variant;
        }

        yield return new WeaponData
        {
            Name = "Bow",
            WeaponView = View("Bow", static () => Tools.Bow),
            AnimationTrigger = UnitAnimations.AttackBow,
            AnimationClipName = BattleClips.Shoot.Name,
        };
        var burning = Bolt("BallistaBurningBolt", Missiles.BurningBallistaShot);
        yield return Bolt("BallistaBolt", Missiles.BallistaShot, burning);
        yield return burning;
    }

    private static WeaponData Bolt(string name, AttackSettingRangeData shot, params WeaponData[] variants) => new()
    {
        Name = name,
        WeaponView = View(name, static () => SiegeBallista.Bolt),
        MakeAttackSettings = () => new RangeAttackSettings(shot),
        AnimationTrigger = "attack",
        AnimationClipName = "Ballista Attack",
        WeaponDataVariant = variants,
    };

    private WeaponData Weapon(string kind, string clip, StagedModel model, int grade, WeaponData[] variants)
    {
        var name = kind + NameEndings[grade];
        var isSword = kind == "Sword";
        return new WeaponData
        {
            Name = name,
            MakeIcon = IconOf($"{kind}_{Grades.All[grade].Rarity}"),
            WeaponView = View(name, () => model[grade]),
            AnimationTrigger = UnitAnimations.Attack + kind,
            AnimationClipName = clip,
            WeaponDataVariant = variants,
            ShouldOverrideAttackDistance = !isSword,
            OverrideAttackDistance = UnitList.HarvestDistance,
            SpeedAnimationModifier = isSword ? SwordWeights[grade] : 1,
            AdditionalAttackModifier = isSword ? 1 : DamageToBarriers,
            ShouldOverrideLayer = kind is "Axe" or "Pickaxe",
            OverrideLayerWeightName = FigureAnimator.Shoulder,
            OverrideLayerWeight = 1,
            MakeAttackSettings = () => new MeleeAttackSettings(isSword ? Slash : Work),
        };
    }

    private static Template<WeaponView> View(string name, Func<Mesh> model) => new(name, () =>
    {
        StateAnimator animator =
        [
            new AnimatorLayer("Weapon")
            {
                new("idle", BuildingClips.Stand),
                new(BattleClips.Draw.Name, BattleClips.Draw) { Blend = 0 },
                new(BattleClips.PutAway.Name, BattleClips.PutAway) { Blend = 0, HoldsLastPose = true },
            },
        ];
        return new SceneObject
        {
            Components = { new WeaponView { Animator = animator }, animator, new MeshRenderer(model()) { IsDynamic = true } },
        };
    });
}
