/*
 * Defines the arrows and ballista bolts as templates, and the attack settings that go with the
 * bolts. Each template holds a function that builds the projectile: a root with the bullet
 * component, and children for what is seen. The burning shot copies the common ballista shot and
 * replaces its bullet alone, so a change to speed, splash or curve applies to both.
 */
using Content.Effects;
using Content.Models;
using Content.Outposts;
using Game.Units;

namespace Content.Units;

/// <summary>The projectiles of battles.</summary>
internal static class Missiles
{
    /// <summary>The end of an arrow, relative to its tip.</summary>
    private static readonly Vector3 ArrowEnd = new(0, 0, -0.9f);

    public static readonly Template<BulletFly> Arrow = CreateArrow("Arrow", Palette.Gold);

    public static readonly Template<BulletFly> RaiderArrow = CreateArrow("RaiderArrow", Palette.Crimson);

    /// <summary>The shot of a ballista, which hits every enemy around its target marker.</summary>
    public static readonly AttackSettingRangeData BallistaShot = new()
    {
        Bullet = CreateBolt("Ballista bolt", Palette.Gold),
        Speed = 24,
        AlwaysHit = true,
        StartAttackRandomDelay = 0,
        AnimationCurve = new Curve { { 0, 0 }, { 0.5f, 0.22f }, { 1, 0 } },
        ShouldUseSplashDamage = true,
        SplashVfx = MomentEffects.Crash,
        VfxHit = BattleEffects.Quake,
        BulletDestroyDelay = 0,
    };

    /// <summary>The shot of the largest ballista.</summary>
    public static readonly AttackSettingRangeData BurningBallistaShot = BallistaShot with
    {
        Bullet = CreateBolt("Burning bolt", Color.Hex("#FF7A2A"),
            static () => new ParticleEmitter(Particles.Flames with { Rate = 90 })),
    };

    /// <summary>
    /// The fire comes as a function, so that each bolt built gets an emitter of its own instead of
    /// sharing one component.
    /// </summary>
    private static Template<BulletFly> CreateBolt(string name, Color trail, Func<ParticleEmitter>? fire = null) => new(name, () =>
    {
        var bolt = new SceneObject("Bolt") { Components = { new MeshRenderer(SiegeBallista.Bolt) } };
        if (fire is not null)
            bolt.Components.Add(fire());
        // The trail fades to the same colour with alpha 0, so it thins out without changing its
        // hue.
        return new SceneObject
        {
            Components =
            {
                new BulletBallista(),
                new Trail
                {
                    Seconds = 0.22f,
                    Width = 0.4f,
                    Color = trail.WithAlpha(0.9f),
                    EndColor = trail.WithAlpha(0),
                    Shine = 0.4f,
                },
            },
            Children = { bolt },
        };
    });

    /// <summary>Creates an arrow. The model is upright, so it is turned in the direction of flight.</summary>
    private static Template<BulletFly> CreateArrow(string name, Color trail) => new(name, () =>
    {
        // Kept in a variable because BulletArrow must refer to the very renderer that the "Model"
        // child shows.
        var model = new MeshRenderer(Tools.Arrow);
        // An object of its own, so that the trail starts at the arrow's end, 0.9 behind the root,
        // and BulletArrow can be handed its transform.
        var tail = new SceneObject("Trail")
        {
            Transform = { LocalPosition = ArrowEnd },
            Components =
            {
                new Trail
                {
                    Seconds = 0.18f,
                    Width = 0.09f,
                    Color = trail.WithAlpha(0.7f),
                    EndColor = trail.WithAlpha(0),
                },
            },
        };
        // The root is the tip and flies along +Z. Turning the model by 90 degrees about X takes
        // its upward axis to +Z, and the shift by ArrowEnd puts its origin at -0.9, so a longer or
        // shorter model needs another ArrowEnd.
        return new SceneObject
        {
            Components = { new BulletArrow { MeshRenderer = model, TransformTrail = tail.Transform } },
            Children =
            {
                tail,
                new SceneObject("Model")
                {
                    Transform = { LocalPosition = ArrowEnd, LocalEulerAngles = new Vector3(90, 0, 0) },
                    Components = { model },
                },
            },
        };
    });
}
