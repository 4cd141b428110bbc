/*
 * Registers components as they are enabled and disabled, and stores each one's index in its own
 * Slot, so that removal needs no search.
 */
using Engine.Loop;

namespace Engine.Drawing;

/// <summary>All visible components, in no particular order.</summary>
public sealed class VisualList : LoopModule
{
    private readonly List<Visual> _visuals = [];

    public IReadOnlyList<Visual> All => _visuals;

    internal void Add(Visual visual)
    {
        visual.Slot = _visuals.Count;
        _visuals.Add(visual);
    }

    internal void Remove(Visual visual)
    {
        if (visual.Slot < 0)
            return;

        // The last component fills the gap, so that no others have to move.
        var last = _visuals[^1];
        _visuals[visual.Slot] = last;
        last.Slot = visual.Slot;
        _visuals.RemoveAt(_visuals.Count - 1);
        // Only now, since the steps above still read the slot; a second removal then does nothing.
        visual.Slot = -1;
    }
}
