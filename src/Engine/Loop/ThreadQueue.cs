using System.Collections.Concurrent;
using Engine.Logging;

namespace Engine.Loop;

/// <summary>
/// Passes work from other threads to the loop. Everything that is awaited on the loop's thread continues here.
/// </summary>
public sealed class ThreadQueue : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> _queue = new();
    private readonly AutoResetEvent _workArrived = new(initialState: false);
    private readonly int _threadId = Environment.CurrentManagedThreadId;

    public void Post(Action action) => Post(static state => ((Action)state!)(), action);

    public override void Post(SendOrPostCallback call, object? state)
    {
        _queue.Enqueue((call, state));
        _workArrived.Set();
    }

    public override void Send(SendOrPostCallback call, object? state)
    {
        if (Environment.CurrentManagedThreadId == _threadId)
        {
            call(state);
            return;
        }

        using var done = new ManualResetEventSlim();
        Post(_ =>
        {
            try
            {
                call(state);
            }
            finally
            {
                done.Set();
            }
        }, state: null);
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;

    internal void Run()
    {
        // Work that is posted meanwhile waits for the next frame. Otherwise an endless chain of awaits would stop the
        // game.
        for (var remainingCount = _queue.Count; remainingCount > 0 && _queue.TryDequeue(out var work); remainingCount--)
        {
            try
            {
                work.Call(work.State);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, nameof(ThreadQueue));
            }
        }
    }

    internal void WaitForWork(TimeSpan atMost)
    {
        if (_queue.IsEmpty)
            _workArrived.WaitOne(atMost);
    }
}
