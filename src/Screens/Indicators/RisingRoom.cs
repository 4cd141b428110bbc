namespace Game.UiViews;

/// <summary>
/// Room for the numbers that rise from blows and gains. Where many come at once, they stand beside each other, and clear
/// of the hero and of health bars.
/// </summary>
public sealed class RisingRoom(GameLoop loop)
{
    /// <summary>What a number takes, in the world.</summary>
    private const float Height = 0.6f;

    /// <summary>Between the middles of a number and of a health bar.</summary>
    private const float BarWidth = 1.1f, BarHeight = 0.35f;

    /// <summary>Seconds after which a number is hardly seen any more.</summary>
    private const double Read = 0.95;

    /// <summary>Where a number may stand, in its own sizes and seen from the one that it would cover.</summary>
    private static readonly Vector2[] Steps =
    [
        new(0, 0), new(0, 1), new(1, 0), new(-1, 0), new(0.5f, 1), new(-0.5f, 1), new(0.5f, -1), new(-0.5f, -1),
    ];

    private readonly List<(Vector3 Place, float Way, double Time)> _fresh = [];
    private readonly List<Vector3> _bars = [];

    /// <summary>Before all bars are placed anew.</summary>
    public void ForgetBars() => _bars.Clear();

    /// <summary>No number passes here, if there is other room.</summary>
    public void AddBar(Vector3 place) => _bars.Add(place);

    /// <param name="width">Of the number, in the world.</param>
    /// <param name="way">How far it will rise, fast at first.</param>
    /// <returns>The free place that is nearest to the wanted one.</returns>
    public Vector3 Take(Vector3 wanted, float width, float way)
    {
        var now = loop.Clock.Time;
        _fresh.RemoveAll(number => now - number.Time > Read);
        var (best, room, heading) = (wanted, -1f, loop.Module<MainCamera>().View.Heading);
        foreach (var step in Steps)
        {
            var place = wanted + Vector3.Transform(new Vector3(step.X * width, step.Y * Height, 0), heading);
            var own = MathF.Min(RoomBesideNumbers(place, width, now), RoomBesideBars(place, way));
            if (own > room)
                (best, room) = (place, own);
            if (room >= 1)
                break;
        }

        _fresh.Add((best, way, now));
        return best;
    }

    /// <returns>1 or more where it covers no other.</returns>
    private float RoomBesideNumbers(Vector3 place, float width, double now)
    {
        var room = float.MaxValue;
        foreach (var (other, way, start) in _fresh)
        {
            var (beside, above) = Away(place, other);
            var left = 1 - (float)((now - start) / Read);
            var risen = way * (1 - left * left);
            // From between the other's start and where it is by now, it would catch up with it.
            var clear = MathF.Max(above - risen, -above);
            room = MathF.Min(room, MathF.Max(beside / width, clear / Height));
        }

        return room;
    }

    /// <returns>1 or more where it covers none on its way.</returns>
    private float RoomBesideBars(Vector3 place, float way)
    {
        var room = float.MaxValue;
        foreach (var bar in _bars)
        {
            var (beside, above) = Away(place, bar);
            var clear = MathF.Max(above, -above - way);
            room = MathF.Min(room, MathF.Max(beside / BarWidth, clear / BarHeight));
        }

        return room;
    }

    /// <summary>As the player sees them: what is farther off stands a little higher on the screen.</summary>
    private (float Beside, float Above) Away(Vector3 place, Vector3 other)
    {
        var seen = loop.Module<MainCamera>().View.Seen(place - other);
        return (MathF.Abs(seen.X), seen.Y + 0.4f * seen.Z);
    }
}
