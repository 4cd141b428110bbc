using System.Numerics;
using Content.Models;
using Engine.Drawing;
using Engine.Effects;
using Engine.Scenes;
using Game.Models.Weapons;

namespace Content.Units;

/// <summary>What flies through a battle.</summary>
internal static class Missiles
{
    public static readonly Template<BulletFly> Arrow = Make("Arrow", Palette.Gold);

    public static readonly Template<BulletFly> RaiderArrow = Make("RaiderArrow", Palette.Crimson);

    /// <summary>The model stands upright and has to lie along the flight.</summary>
    private static Template<BulletFly> Make(string name, Color trail) => new(name, () =>
    {
        var model = new MeshRenderer(Tools.Arrow);
        var tail = new SceneObject("Trail")
        {
            Components = { new Trail { Seconds = 0.18f, Width = 0.09f, Color = trail.WithAlpha(0.7f), EndColor = trail.WithAlpha(0) } },
        };
        return new SceneObject
        {
            Components = { new BulletArrow { MeshRenderer = model, TransformTrail = tail.Transform } },
            Children =
            {
                tail,
                new SceneObject("Model")
                {
                    Transform = { LocalPosition = new Vector3(0, 0, -0.9f), LocalEulerAngles = new Vector3(90, 0, 0) },
                    Components = { model },
                },
            },
        };
    });
}
