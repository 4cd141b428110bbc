using Engine.Logging;
using Engine.Loop;
using R3;

namespace Engine.Streams;

/// <summary>Updates streams that count frames, once per frame.</summary>
internal sealed class LoopFrames : FrameProvider
{
    private readonly List<IFrameRunnerWorkItem> _items = [];

    public Clock Clock { get; set; } = null!;

    public override long GetFrameCount() => Clock.Frame;

    public override void Register(IFrameRunnerWorkItem callback) => _items.Add(callback);

    public void Run()
    {
        var count = _items.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            if (RunItem(_items[i]))
                _items[kept++] = _items[i];
        }

        _items.RemoveRange(kept, count - kept);
    }

    private bool RunItem(IFrameRunnerWorkItem item)
    {
        try
        {
            return item.MoveNext(Clock.Frame);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, item);
            return false;
        }
    }
}
