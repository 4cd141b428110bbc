using Content.Effects;
using Content.Models;
using Content.Outposts;
using Game.Units;

namespace Content.Units;

/// <summary>What flies through a battle.</summary>
internal static class Missiles
{
    /// <summary>Where an arrow ends, seen from its tip.</summary>
    private static readonly Vector3 Feathers = new(0, 0, -0.9f);

    public static readonly Template<BulletFly> Arrow = Make("Arrow", Palette.Gold);

    public static readonly Template<BulletFly> RaiderArrow = Make("RaiderArrow", Palette.Crimson);

    /// <summary>Strikes all around the marker.</summary>
    public static readonly AttackSettingRangeData BallistaShot = new()
    {
        Bullet = new Template<BulletFly>("Ballista bolt", static () => new SceneObject
        {
            Components =
            {
                new BulletBallista(),
                new Trail
                {
                    Seconds = 0.22f,
                    Width = 0.4f,
                    Color = Palette.Gold.WithAlpha(0.9f),
                    EndColor = Palette.Gold.WithAlpha(0),
                    Shine = 0.4f,
                },
            },
            Children = { new SceneObject("Bolt") { Components = { new MeshRenderer(SiegeBallista.Bolt) } } },
        }),
        Speed = 24,
        AlwaysHit = true,
        StartAttackRandomDelay = 0,
        AnimationCurve = new Curve { { 0, 0 }, { 0.5f, 0.22f }, { 1, 0 } },
        ShouldUseSplashDamage = true,
        SplashVfx = MomentEffects.Crash,
        VfxHit = BattleEffects.Quake,
        BulletDestroyDelay = 0,
    };

    /// <summary>The model stands upright and has to lie along the flight.</summary>
    private static Template<BulletFly> Make(string name, Color trail) => new(name, () =>
    {
        var model = new MeshRenderer(Tools.Arrow);
        var tail = new SceneObject("Trail")
        {
            Transform = { LocalPosition = Feathers },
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
        return new SceneObject
        {
            Components = { new BulletArrow { MeshRenderer = model, TransformTrail = tail.Transform } },
            Children =
            {
                tail,
                new SceneObject("Model")
                {
                    Transform = { LocalPosition = Feathers, LocalEulerAngles = new Vector3(90, 0, 0) },
                    Components = { model },
                },
            },
        };
    });
}
