/*
 * Shoots an arrow as a scene object of its own, which flies for a time that depends on the
 * distance at launch. Shoot builds the arrow and then animates a value from 0 to 1, which places
 * the arrow on its arc. When the value arrives, the arrow is destroyed and the callback runs, so
 * callers put the effects of the hit there.
 */
using Content.Models;
using Content.Moments;

namespace Showcase.Moments;

/// <summary>Arrows for exhibits without game logic. They fly in an arc and leave a trail.</summary>
internal static class Arrows
{
    private const float UnitsPerSecond = 15;

    /// <summary>Height of the arc, as a fraction of the distance.</summary>
    private const float ArcHeight = 0.13f;

    public static void Shoot(SceneObject archer, SceneObject target, bool isOurs, Action onArrival)
    {
        var start = archer.Transform.Position + new Vector3(0, 0.95f, 0) + archer.Transform.Forward * 0.5f;
        var trailColor = isOurs ? Palette.Gold : Palette.Crimson.Shade(1.3f);
        var arrow = archer.Scene!.Add(new SceneObject("Arrow")
        {
            Transform = { LocalPosition = start },
            Children =
            {
                new SceneObject("Model")
                {
                    Transform = { LocalPosition = new Vector3(0, 0, -0.5f), LocalEulerAngles = new Vector3(90, 0, 0) },
                    Components =
                    {
                        new MeshRenderer(Tools.Arrow),
                        new Trail
                        {
                            Seconds = 0.22f,
                            Width = 0.2f,
                            Color = trailColor.WithAlpha(0.9f),
                            EndColor = trailColor.WithAlpha(0),
                            Shine = 0.4f,
                        },
                    },
                },
            },
        });

        // Measured once, so flight time and arc height stay the same even if the target moves: 7.5
        // units take 0.5 seconds, with an arc height of 0.975.
        var length = Vector3.Distance(start, GetTargetPosition());
        var lastPosition = start;
        Change.Value(0f, 1f, length / UnitsPerSecond, time =>
        {
            // The target position is read again in each call, so the arc ends at the target even
            // if it has moved since the launch.
            var position = Flights.Arc(start, GetTargetPosition(), length * ArcHeight, time);
            // The arrow points along its last movement. Steps of up to 0.001 units are skipped,
            // because a vector of almost no length gives no usable direction, as at the very
            // start.
            if ((position - lastPosition).LengthSquared() > 1e-6f)
                arrow.Transform.Forward = position - lastPosition;
            arrow.Transform.Position = position;
            lastPosition = position;
        }).Eased(Ease.Linear).EndWith(arrow).OnComplete(() =>
        {
            arrow.Destroy();
            onArrival();
        });

        Vector3 GetTargetPosition() => target.Transform.Position + new Vector3(0, 0.8f, 0);
    }
}
