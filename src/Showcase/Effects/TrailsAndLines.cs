/*
 * Shows two ways to draw motion on a furnished stage. Build adds three flyers whose Circle
 * component moves them each update, so that their trails have a path to follow, and two still arcs
 * that CreateArc fills with points. One arc sets a dot distance and the other doesn't.
 */
using Content.Models;

namespace Showcase.Effects;

/// <summary>Objects that fly in circles with trails, and both styles of a projectile's path.</summary>
public sealed class TrailsAndLines : Exhibit
{
    public override string Group => "Effects";

    public override float PictureAfter => 1.2f;

    public override void Build(Scene scene)
    {
        Showroom.Furnish(scene, 9, 1);
        Color[] colors = [Palette.Gold, Palette.Blossom, Color.White];
        for (var i = 0; i < colors.Length; i++)
        {
            // Phase is a fraction of a turn, so the three flyers start at 0, 1/3 and 2/3 of the
            // circle.
            scene.Add(new SceneObject("Flyer")
            {
                Components =
                {
                    new Circle { Phase = i / (float)colors.Length, Radius = 2.2f + i * 0.5f },
                    new MeshRenderer(Trees.Pine[Trees.Stump]),
                    new Trail { Width = 0.45f, Seconds = 0.6f, Color = colors[i] },
                },
            });
        }

        scene.Add(CreateArc(-1.6f, new PathLine { Width = 0.16f, EndColor = Palette.Crimson }));
        scene.Add(CreateArc(-0.2f, new PathLine { Width = 0.24f, DotDistance = 0.45f, EndColor = Palette.Gold }));
    }

    private static SceneObject CreateArc(float z, PathLine line)
    {
        for (var i = 0; i <= 24; i++)
        {
            // The height is a parabola: 0.1 at both ends and 2.6 in the middle, where fraction is
            // 0.5.
            var fraction = i / 24f;
            line.Points.Add(new Vector3(fraction * 8 - 4, 0.1f + 10 * fraction * (1 - fraction), z));
        }

        return new SceneObject("Arc") { Components = { line } };
    }

    private sealed class Circle : SceneComponent
    {
        public float Phase { get; init; }

        public float Radius { get; init; }

        protected override void OnUpdate()
        {
            // At 0.6 turns per second, a circle takes about 1.7 seconds.
            var (sin, cos) = MathF.SinCos(((float)Clock.Time * 0.6f + Phase) * MathF.Tau);
            Transform.LocalPosition = new Vector3(sin * Radius, 1 + 0.4f * sin, cos * Radius);
        }
    }
}
