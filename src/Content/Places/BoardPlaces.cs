using Brenmoor.Zindle.Library.Runtime.Native;
using Game.World;

namespace Content.Places;

/// <summary>
/// Finds the screen areas that boards must not cover. Boards that appeared first keep their position, and others move aside.
/// </summary>
internal sealed class BoardPlaces : LoopModule
{
    /// <summary>
    /// Fraction of the screen height at the top that stays free. Between the counters there, a sign would look like one of
    /// them.
    /// </summary>
    private const float TopMargin = 0.08f;

    private readonly List<Rect> _occupied = [];

    /// <summary>Returns the screen areas that a board must not cover. The span is valid until the next call.</summary>
    public ReadOnlySpan<Rect> GetOccupiedAreas(HangingBoard board, Rect heroArea)
    {
        var screen = Loop.Module<Engine.Drawing.Screen>().Size;
        _occupied.Clear();
        _occupied.Add(heroArea);
        _occupied.Add(new Rect(0, screen.Y * (1 - TopMargin), screen.X, screen.Y * TopMargin));
        if (Loop.Module<ArrowPriority>().Bounds is { IsEmpty: false } arrow)
            _occupied.Add(arrow);
        foreach (var other in Loop.Module<HangingSigns>().All)
        {
            if (other == board)
                break;

            if (!other.Bounds.IsEmpty)
                _occupied.Add(other.Bounds);
        }

        return _occupied.AsSpan();
    }

    /// <returns>Whether the area covers a price on the ground that the hero is reading.</returns>
    public bool HidesReadPrice(Rect area)
    {
        foreach (var sign in Loop.Module<GroundSigns>().All)
        {
            if (sign is GroundSign { StaysVisible: true } && !sign.Bounds.Overlap(area).IsEmpty)
                return true;
        }

        return false;
    }

    /// <summary>
    /// Adds the areas of all readable signs on the ground to those of the last call of <see cref="GetOccupiedAreas"/>, and
    /// returns them all.
    /// </summary>
    public ReadOnlySpan<Rect> AddGroundSigns()
    {
        foreach (var sign in Loop.Module<GroundSigns>().All)
        {
            if (!sign.Bounds.IsEmpty)
                _occupied.Add(sign.Bounds);
        }

        return _occupied.AsSpan();
    }
}
