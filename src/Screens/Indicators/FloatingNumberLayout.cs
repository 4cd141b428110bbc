namespace Game.UiViews;

/// <summary>
/// Finds positions for damage numbers and gains. Those that appear at the same time are placed next to each other, and all
/// avoid the hero and health bars.
/// </summary>
public sealed class FloatingNumberLayout(GameLoop loop)
{
    /// <summary>Height of a number, in world units.</summary>
    private const float Height = 0.6f;

    /// <summary>Minimum horizontal distance between the centres of a number and a health bar, in world units.</summary>
    private const float MinBarDistanceX = 1.1f;

    /// <summary>Minimum vertical distance between the centres of a number and a health bar, in world units.</summary>
    private const float MinBarDistanceY = 0.35f;

    /// <summary>How much higher a point appears on the screen for each unit that it is farther away, in world units.</summary>
    private const float HeightPerDepth = 0.4f;

    /// <summary>Fraction of its time after which a number has almost faded out and may be covered.</summary>
    private const double VisibleFraction = 0.86;

    /// <summary>Offsets to try, relative to the wanted position and in multiples of the number's size.</summary>
    private static readonly Vector2[] Offsets =
    [
        new(0, 0), new(0, 1), new(1, 0), new(-1, 0), new(0.5f, 1), new(-0.5f, 1), new(0.5f, -1), new(-0.5f, -1),
    ];

    private readonly List<(Vector3 Position, float Rise, double Start, double VisibleSeconds)> _recentNumbers = [];
    private readonly List<Vector3> _barPositions = [];

    /// <summary>Called before the health bars are positioned again.</summary>
    public void ClearBars() => _barPositions.Clear();

    /// <summary>Adds the position of a health bar, which numbers avoid if possible.</summary>
    public void AddBar(Vector3 position) => _barPositions.Add(position);

    /// <param name="width">Width of the number, in world units.</param>
    /// <param name="rise">Distance that the number will rise, in world units.</param>
    /// <param name="seconds">Time until the number disappears.</param>
    /// <returns>The first free position, or the one with the most space.</returns>
    public Vector3 ReservePosition(Vector3 wantedPosition, float width, float rise, float seconds)
    {
        var currentTime = loop.Clock.Time;
        _recentNumbers.RemoveAll(number => currentTime - number.Start > number.VisibleSeconds);

        var bestPosition = wantedPosition;
        var mostSpace = -1f;
        var heading = loop.Module<MainCamera>().View.Heading;
        foreach (var offset in Offsets)
        {
            var position = wantedPosition + Vector3.Transform(new Vector3(offset.X * width, offset.Y * Height, 0), heading);
            var space = MathF.Min(GetSpaceBesideNumbers(position, width, currentTime), GetSpaceBesideBars(position, rise));
            if (space > mostSpace)
            {
                bestPosition = position;
                mostSpace = space;
            }

            if (mostSpace >= 1)
                break;
        }

        _recentNumbers.Add((bestPosition, rise, currentTime, seconds * VisibleFraction));
        return bestPosition;
    }

    /// <returns>The space beside other numbers. From 1 on, none is covered.</returns>
    private float GetSpaceBesideNumbers(Vector3 position, float width, double currentTime)
    {
        var space = float.MaxValue;
        foreach (var (otherPosition, rise, start, visibleSeconds) in _recentNumbers)
        {
            var (distanceX, distanceY) = GetScreenDistance(position, otherPosition);

            // Numbers rise fast at first, and then more slowly.
            var remainingFraction = 1 - (float)((currentTime - start) / visibleSeconds);
            var currentRise = rise * (1 - remainingFraction * remainingFraction);

            // Between the other number's start and its current height, the two numbers would meet.
            var spaceY = MathF.Max(distanceY - currentRise, -distanceY);
            space = MathF.Min(space, MathF.Max(distanceX / width, spaceY / Height));
        }

        return space;
    }

    /// <returns>The space beside health bars, on the whole path of the number. From 1 on, none is covered.</returns>
    private float GetSpaceBesideBars(Vector3 position, float rise)
    {
        var space = float.MaxValue;
        foreach (var barPosition in _barPositions)
        {
            var (distanceX, distanceY) = GetScreenDistance(position, barPosition);
            var spaceY = MathF.Max(distanceY, -distanceY - rise);
            space = MathF.Min(space, MathF.Max(distanceX / MinBarDistanceX, spaceY / MinBarDistanceY));
        }

        return space;
    }

    /// <summary>
    /// Returns the horizontal distance on the screen, and how much higher the first position appears, in world units. Points
    /// that are farther away appear higher.
    /// </summary>
    private (float X, float Y) GetScreenDistance(Vector3 position, Vector3 otherPosition)
    {
        var viewOffset = loop.Module<MainCamera>().View.ToViewDirection(position - otherPosition);
        return (MathF.Abs(viewOffset.X), viewOffset.Y + HeightPerDepth * viewOffset.Z);
    }
}
