using Engine.Loop;

namespace Game.Models.Indicators;

/// <summary>
/// Two arrows would ask the player to go two ways. Of all that are to be shown he sees the one that came last; when it
/// has gone, the one before it is back.
/// </summary>
public sealed class ArrowTurns : LoopModule
{
    private readonly List<TargetIndicatorBase> _arrows = [];

    public TargetIndicatorBase? Seen => _arrows.Count > 0 ? _arrows[^1] : null;

    internal void Add(TargetIndicatorBase arrow)
    {
        var before = Seen;
        _arrows.Add(arrow);
        before?.Refresh();
        arrow.Refresh();
    }

    internal void Remove(TargetIndicatorBase arrow)
    {
        _arrows.Remove(arrow);
        arrow.Refresh();
        Seen?.Refresh();
    }
}
