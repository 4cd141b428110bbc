/*
 * Builds a temporary arrow object, moves it with one linear tween and calls back on arrival. Loose
 * asks for the goal again at each step, so the flight follows a moving target, while duration and
 * arc height stay fixed from the launch.
 */
using System.Numerics;
using Content.Models;
using Engine.Drawing;
using Engine.Effects;
using Engine.Scenes;
using Engine.Tweens;

namespace Content.Moments;

/// <summary>Something shot flies in an arc, with a band of light behind it.</summary>
public static class Shots
{
    /// <summary>Height of the arc, as a part of the way.</summary>
    private const float Steepness = 0.13f;

    /// <param name="size">1 for an arrow, 3 for the bolt of a ballista.</param>
    /// <param name="speed">Units a second.</param>
    public static void Loose(Scene scene, Vector3 start, Func<Vector3> goal, Color trail, float size, float speed,
        Action arrive)
    {
        var arrow = scene.Add(new SceneObject("Arrow")
        {
            Transform = { LocalPosition = start, LocalScale = new Vector3(size) },
            Children =
            {
                new SceneObject("Model")
                {
                    // Local offsets scale with the parent: half a unit back becomes 1.5 at size 3.
                    Transform = { LocalPosition = new Vector3(0, 0, -0.5f), LocalEulerAngles = new Vector3(90, 0, 0) },
                    Components = { new MeshRenderer(Tools.Arrow) },
                },
                new SceneObject("Trail")
                {
                    Transform = { LocalPosition = new Vector3(0, 0, -0.5f) },
                    Components = { Band(trail, size) },
                },
            },
        });
        // Measured once: 20 units at speed 40 take 0.5 seconds, with 2.6 passed as arc height.
        var length = Vector3.Distance(start, goal());
        var before = start;
        Change.Value(0f, 1f, length / speed, way =>
        {
            var place = Flights.Arc(start, goal(), length * Steepness, way);
            // Steps under about 0.001 units keep the old heading, since a near-zero vector gives
            // no direction.
            if ((place - before).LengthSquared() > 1e-6f)
                arrow.Transform.Forward = place - before;
            // Updated only after the heading has used the previous place.
            arrow.Transform.Position = before = place;
        }).Eased(Ease.Linear).EndWith(arrow).OnComplete(() =>
        {
            arrow.Destroy();
            // Runs after the arrow's Destroy call, once the tween completes.
            arrive();
        });
    }

    private static Trail Band(Color color, float size = 1) => new()
    {
        Seconds = 0.22f,
        Width = 0.17f * size,
        Color = color.WithAlpha(0.9f),
        EndColor = color.WithAlpha(0),
        Shine = 0.4f,
    };
}
