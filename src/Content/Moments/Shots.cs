using System.Numerics;
using Content.Models;
using Engine.Drawing;
using Engine.Effects;
using Engine.Scenes;
using Engine.Tweens;

namespace Content.Moments;

/// <summary>An arrow in an arc, with a band of light behind it.</summary>
public static class Shots
{
    public static Tween Loose(SceneObject archer, SceneObject target, bool isOurs, Action arrive) => Loose(archer.Scene!,
        archer.Transform.Position + new Vector3(0, 0.95f, 0) + archer.Transform.Forward * 0.5f, () => target.Transform.Position + new Vector3(0, 0.8f, 0),
        isOurs ? Palette.Gold : Palette.Crimson.Shade(1.3f), 1.15f, 15, arrive);

    /// <param name="size">1 for an arrow, 3 for the bolt of a ballista.</param>
    /// <param name="speed">Units a second.</param>
    public static Tween Loose(Scene scene, Vector3 start, Func<Vector3> goal, Color trail, float size, float speed, Action arrive)
    {
        var arrow = new SceneObject("Arrow")
        {
            Transform = { LocalPosition = start, LocalScale = new Vector3(size) },
            Children =
            {
                new SceneObject("Model") { Transform = { LocalPosition = new Vector3(0, 0, -0.5f), LocalEulerAngles = new Vector3(90, 0, 0) }, Components = { new MeshRenderer(Tools.Arrow) } },
                new SceneObject("Trail")
                {
                    Transform = { LocalPosition = new Vector3(0, 0, -0.5f) },
                    Components = { new Trail { Seconds = 0.22f, Width = 0.17f * size, Color = trail.WithAlpha(0.9f), EndColor = trail.WithAlpha(0), Shine = 0.4f } },
                },
            },
        };
        scene.Add(arrow);
        var length = Vector3.Distance(start, goal());
        var height = length * 0.13f;
        var before = start;
        return Change.Value(0f, 1f, length / speed, way =>
        {
            var place = Vector3.Lerp(start, goal(), way) + new Vector3(0, 4 * height * way * (1 - way), 0);
            if ((place - before).LengthSquared() > 1e-6f)
                arrow.Transform.Forward = place - before;
            arrow.Transform.Position = before = place;
        }).Eased(Ease.Linear).EndWith(arrow).OnComplete(() =>
        {
            arrow.Destroy();
            arrive();
        });
    }
}
