using System.Numerics;
using Engine.Loop;

namespace Game.UiViews;

/// <summary>
/// Room for the numbers that rise from blows and gains. Where many come at once, they stand beside each other.
/// </summary>
public sealed class RisingRoom(GameLoop loop)
{
    /// <summary>What a number takes, in the world.</summary>
    private const float Width = 1.6f, Height = 0.9f;

    /// <summary>Seconds after which a number is hardly seen any more.</summary>
    private const double Read = 0.95;

    /// <summary>How far it has risen by then, fast at first.</summary>
    private const float Way = 2;

    /// <summary>Where a number may stand, seen from the one that it would cover.</summary>
    private static readonly Vector3[] Steps =
    [
        new(0, 0, 0), new(Width, 0, 0), new(-Width, 0, 0), new(0.7f, Height, 0), new(-0.7f, Height, 0),
        new(0.7f, -Height, 0), new(-0.7f, -Height, 0), new(0, 2 * Height, 0), new(2 * Width, 0, 0), new(-2 * Width, 0, 0),
        new(Width, 2 * Height, 0), new(-Width, 2 * Height, 0),
    ];

    private readonly List<(Vector3 Place, double Time)> _fresh = [];

    /// <returns>The free place that is nearest to the wanted one.</returns>
    public Vector3 Take(Vector3 wanted)
    {
        var now = loop.Clock.Time;
        _fresh.RemoveAll(number => now - number.Time > Read);
        var (best, room) = (wanted, -1f);
        foreach (var step in Steps)
        {
            var own = Room(wanted + step, now);
            if (own > room)
                (best, room) = (wanted + step, own);
            if (room >= 1)
                break;
        }

        _fresh.Add((best, now));
        return best;
    }

    /// <returns>1 or more where it covers no other.</returns>
    private float Room(Vector3 place, double now)
    {
        var room = float.MaxValue;
        foreach (var (other, start) in _fresh)
        {
            // What is farther north stands higher on the screen.
            var apart = place - other;
            var above = apart.Y + apart.Z;
            var left = 1 - (float)((now - start) / Read);
            var risen = Way * (1 - left * left);
            // From between the other's start and where it is by now, it would catch up with it.
            var clear = MathF.Max(above - risen, -above);
            room = MathF.Min(room, MathF.Max(MathF.Abs(apart.X) / Width, clear / Height));
        }

        return room;
    }
}
