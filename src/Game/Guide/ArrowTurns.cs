using R3;

namespace Game.Guide;

/// <summary>
/// Two arrows would ask the player to go two ways. Of all that are to be shown he sees the one that came last, and those
/// of lessons before all others but urgent ones; when it has gone, the one before it is back.
/// </summary>
public sealed class ArrowTurns : LoopModule
{
    private readonly List<TargetIndicatorBase> _arrows = [];

    private int _waiting;

    public TargetIndicatorBase? Seen =>
        _waiting > 0 ? null : _arrows.FindLast(static arrow => arrow.IsUrgent)
            ?? _arrows.FindLast(static arrow => arrow.IsLesson) ?? _arrows.LastOrDefault();

    /// <summary>
    /// What the arrow at the edge of the picture hides, in pixels from the bottom left; empty while it is elsewhere.
    /// </summary>
    public Rect Covered => Seen?.Covered ?? default;

    /// <summary>The same wherever the arrow is.</summary>
    public Rect Place => Seen?.Place ?? default;

    /// <summary>The player has something else to look at, until this is disposed.</summary>
    public IDisposable Wait()
    {
        _waiting++;
        Refresh();
        return Disposable.Create(() =>
        {
            _waiting--;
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
