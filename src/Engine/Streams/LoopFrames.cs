/*
 * Keeps the callbacks that streams register and moves each one on by a step per Run, until it
 * returns false or throws. Clock must be set before that, since items get its frame number.
 */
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
        // Items registered while others run land behind this count. They wait for the next Run,
        // and RemoveRange moves them up into the gap.
        var count = _items.Count;
        var keptCount = 0;
        for (var i = 0; i < count; i++)
        {
            var item = _items[i];
            var continues = RunItem(item);
            if (!continues)
                continue;

            _items[keptCount] = item;
            keptCount++;
        }

        _items.RemoveRange(keptCount, count - keptCount);
    }

    private bool RunItem(IFrameRunnerWorkItem item)
    {
        try
        {
            return item.MoveNext(Clock.Frame);
        }
        catch (Exception exception)
        {
            // An item that throws is dropped like a finished one, and the rest still run.
            Log.Exception(exception, item);
            return false;
        }
    }
}
