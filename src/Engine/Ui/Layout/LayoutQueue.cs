using Engine.Logging;
using Engine.Loop;
using Engine.Scenes;

namespace Engine.Ui.Layout;

/// <summary>Trees that need a new layout, which they get in the layout phase.</summary>
internal sealed class LayoutQueue : LoopModule
{
    /// <summary>Maximum number of layout rounds in a frame, for rectangles that keep resizing each other.</summary>
    private const int MaxRounds = 8;

    private List<RectTransform> _waiting = [];
    private List<RectTransform> _running = [];

    public void Add(RectTransform top)
    {
        if (top.IsWaitingForLayout)
            return;

        top.IsWaitingForLayout = true;
        _waiting.Add(top);
    }

    /// <summary>
    /// Lays out all waiting trees that contain this one or lie within it. The others wait for the layout phase.
    /// </summary>
    public void RunFor(RectTransform tree)
    {
        for (var round = 0; round < MaxRounds; round++)
        {
            var hasRebuilt = false;
            for (var i = 0; i < _waiting.Count; i++)
            {
                var top = _waiting[i];
                if (!IsBelow(top, tree) && !IsBelow(tree, top))
                    continue;

                _waiting.RemoveAt(i);
                i--;
                top.IsWaitingForLayout = false;
                Rebuild(top);
                hasRebuilt = true;
            }

            if (!hasRebuilt)
                return;
        }
    }

    protected override void OnAttached() => Loop.On(LoopPhase.Layout, Run);

    private static bool IsBelow(RectTransform candidate, RectTransform tree)
    {
        if (!candidate.Exists())
            return false;

        for (var rect = candidate; rect is not null; rect = rect.ParentRect)
        {
            if (rect == tree)
                return true;
        }

        return false;
    }

    /// <summary>Exceptions are logged, so that a broken tree doesn't keep the others from their layout.</summary>
    private static void Rebuild(RectTransform top)
    {
        try
        {
            LayoutPass.Rebuild(top);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, top.Object.Path);
        }
    }

    private void Run()
    {
        for (var round = 0; round < MaxRounds && _waiting.Count > 0; round++)
        {
            (_waiting, _running) = (_running, _waiting);
            foreach (var top in _running)
            {
                top.IsWaitingForLayout = false;
                if (top.Exists() && top.Object.IsActiveInHierarchy)
                    Rebuild(top);
            }

            _running.Clear();
        }
    }
}
