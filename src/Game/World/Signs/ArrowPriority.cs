using R3;

namespace Game.World;

/// <summary>
/// Shows only one arrow at a time, so that the player isn't sent to two places. Urgent arrows come first, then the one
/// that the player is being shown, those of the tutorial, and the newest one. When it is removed, the next one appears.
/// </summary>
public sealed class ArrowPriority : LoopModule
{
    private readonly List<TargetIndicatorBase> _arrows = [];
    private int _hideRequests;

    public TargetIndicatorBase? Visible => _hideRequests > 0
        ? null
        : _arrows.FindLast(static arrow => arrow.IsUrgent)
            ?? _arrows.FindLast(static arrow => arrow.IsShown)
            ?? _arrows.FindLast(static arrow => arrow.HasPriority)
            ?? _arrows.LastOrDefault();

    /// <summary>
    /// Bounds of the visible arrow in pixels from the bottom left, if it is at the edge of the screen. Otherwise empty.
    /// </summary>
    public Rect EdgeBounds => Visible?.EdgeBounds ?? default;

    /// <summary>Bounds of the visible arrow in pixels from the bottom left.</summary>
    public Rect Bounds => Visible?.Bounds ?? default;

    /// <summary>Hides all arrows until the result is disposed.</summary>
    public IDisposable HideAll()
    {
        _hideRequests++;
        Refresh();
        return Disposable.Create(() =>
        {
            _hideRequests--;
            Refresh();
        });
    }

    internal void Add(TargetIndicatorBase arrow)
    {
        _arrows.Add(arrow);
        Refresh();
    }

    internal void Remove(TargetIndicatorBase arrow)
    {
        _arrows.Remove(arrow);
        arrow.Refresh();
        Refresh();
    }

    internal void Refresh() => _arrows.ForEach(static arrow => arrow.Refresh());
}
