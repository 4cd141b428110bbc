/*
 * Draws a path as a solid ribbon or as dots that move along it. Draw chooses between the two by
 * DotDistance, and needs at least two points. Colors run from Color to EndColor, for the ribbon by
 * point number and for the dots by distance along the path.
 */
using Engine.Drawing;

namespace Engine.Effects;

/// <summary>A line through points in the world, either solid or as a row of moving dots.</summary>
public sealed class PathLine : Visual
{
    private static readonly SoftRim Rim = new(Softness: 0.15f, Shine: 0, Star: 0);

    public List<Vector3> Points { get; } = [];

    public float Width { get; set; } = 0.15f;

    public Color Color { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.White;

    /// <summary>Distance between dots in world units. 0 draws a solid line.</summary>
    public float DotDistance { get; set; }

    /// <summary>Speed of the dots, in units per second.</summary>
    public float DotSpeed { get; set; } = 1;

    public override void Draw(FrameContent frame)
    {
        if (Points.Count < 2)
            return;

        if (DotDistance > 0)
            DrawDots(frame);
        else
            DrawSolid(frame);
    }

    private void DrawSolid(FrameContent frame)
    {
        var ribbon = new Ribbon(frame, Rim);
        for (var i = 0; i < Points.Count; i++)
        {
            // Runs from the previous point to the next, which evens out corners. At both ends the
            // index is clamped, leaving just the first or last segment.
            var direction = Points[Math.Min(i + 1, Points.Count - 1)] - Points[Math.Max(i - 1, 0)];
            ribbon.Add(Points[i], direction, Width, Color.Lerp(Color, EndColor, i / (Points.Count - 1f)));
        }
    }

    private void DrawDots(FrameContent frame)
    {
        var length = 0f;
        for (var i = 1; i < Points.Count; i++)
            length += Vector3.Distance(Points[i - 1], Points[i]);

        var nextDot = (float)(Clock.Time * DotSpeed % DotDistance);
        var passedLength = 0f;
        for (var i = 1; i < Points.Count; i++)
        {
            var from = Points[i - 1];
            var to = Points[i];
            var segmentLength = Vector3.Distance(from, to);
            // nextDot counts from the start of the path and carries over from segment to segment,
            // so the spacing holds around corners. With two segments of length 3, DotDistance 2
            // and a first dot at 0.5, the dots lie at 0.5, 2.5 and 4.5, the last one halfway along
            // the second segment.
            for (; nextDot < passedLength + segmentLength; nextDot += DotDistance)
            {
                var position = Vector3.Lerp(from, to, (nextDot - passedLength) / segmentLength);
                frame.AddDisc(position, frame.Right * Width / 2, frame.Up * Width / 2,
                    Color.Lerp(Color, EndColor, nextDot / length), Rim);
            }

            passedLength += segmentLength;
        }
    }
}
