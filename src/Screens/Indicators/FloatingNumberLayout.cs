namespace Game.UiViews;

/// <summary>
/// Finds positions for damage numbers and gains. Those that appear at the same time are placed next to each other, and all
/// avoid the hero and health bars.
/// </summary>
public sealed class FloatingNumberLayout(GameLoop loop)
{
    /// <summary>Height of a number, in world units.</summary>
    private const float Height = 0.6f;

    /// <summary>Minimum distance between the centres of a number and a health bar, in world units.</summary>
    private const float BarWidth = 1.1f, BarHeight = 0.35f;

    /// <summary>Fraction of its time after which a number has almost faded out and may be covered.</summary>
    private const double VisibleFraction = 0.86;

    /// <summary>Offsets to try, relative to the wanted position and in multiples of the number's size.</summary>
    private static readonly Vector2[] Offsets =
    [
        new(0, 0), new(0, 1), new(1, 0), new(-1, 0), new(0.5f, 1), new(-0.5f, 1), new(0.5f, -1), new(-0.5f, -1),
    ];

    private readonly List<(Vector3 Place, float Rise, double Start, double VisibleSeconds)> _recentNumbers = [];
    private readonly List<Vector3> _bars = [];

    /// <summary>Called before the health bars are positioned again.</summary>
    public void ForgetBars() => _bars.Clear();

    /// <summary>Adds the position of a health bar, which numbers avoid if possible.</summary>
    public void AddBar(Vector3 place) => _bars.Add(place);

    /// <param name="width">Width of the number, in world units.</param>
    /// <param name="rise">Distance that the number will rise, in world units.</param>
    /// <param name="seconds">Time until the number disappears.</param>
    /// <returns>The first free position, or the one with the most space.</returns>
    public Vector3 Take(Vector3 wanted, float width, float rise, float seconds)
    {
        var now = loop.Clock.Time;
        _recentNumbers.RemoveAll(number => now - number.Start > number.VisibleSeconds);
        var best = wanted;
        var space = -1f;
        var heading = loop.Module<MainCamera>().View.Heading;
        foreach (var step in Offsets)
        {
            var place = wanted + Vector3.Transform(new Vector3(step.X * width, step.Y * Height, 0), heading);
            var own = MathF.Min(SpaceBesideNumbers(place, width, now), SpaceBesideBars(place, rise));
            if (own > space)
            {
                best = place;
                space = own;
            }

            if (space >= 1)
                break;
        }

        _recentNumbers.Add((best, rise, now, seconds * VisibleFraction));
        return best;
    }

    /// <returns>The space beside other numbers. From 1 on, none is covered.</returns>
    private float SpaceBesideNumbers(Vector3 place, float width, double now)
    {
        var space = float.MaxValue;
        foreach (var (other, rise, start, visibleSeconds) in _recentNumbers)
        {
            var (beside, above) = ScreenDistance(place, other);
            var left = 1 - (float)((now - start) / visibleSeconds);
            var risen = rise * (1 - left * left);

            // Between the other number's start and its current height, the two numbers would meet.
            var clear = MathF.Max(above - risen, -above);
            space = MathF.Min(space, MathF.Max(beside / width, clear / Height));
        }

        return space;
    }

    /// <returns>The space beside health bars, on the whole path of the number. From 1 on, none is covered.</returns>
    private float SpaceBesideBars(Vector3 place, float rise)
    {
        var space = float.MaxValue;
        foreach (var bar in _bars)
        {
            var (beside, above) = ScreenDistance(place, bar);
            var clear = MathF.Max(above, -above - rise);
            space = MathF.Min(space, MathF.Max(beside / BarWidth, clear / BarHeight));
        }

        return space;
    }

    /// <summary>
    /// Returns the horizontal and vertical distance on the screen, in world units. Points that are farther away appear
    /// higher.
    /// </summary>
    private (float Beside, float Above) ScreenDistance(Vector3 place, Vector3 other)
    {
        var seen = loop.Module<MainCamera>().View.ToViewDirection(place - other);
        return (MathF.Abs(seen.X), seen.Y + 0.4f * seen.Z);
    }
}
