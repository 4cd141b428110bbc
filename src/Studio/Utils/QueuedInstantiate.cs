/*
 * Enqueue wraps a template and an optional parent in a request and adds it to a queue that is a
 * module of the current game loop. At the end of a frame, the queue takes requests in the order in
 * which they came until its time is used up, and leaves the rest for later frames. The caller gets
 * the request back at once, so it can subscribe to Instantiated before the instance exists.
 */
using System.Diagnostics;

namespace Utils;

/// <summary>A requested instance of a template. Disposing it cancels the request.</summary>
public interface IInstanceInfo<T> : IDisposable
{
    event Action<T>? Instantiated;
}

/// <summary>
/// Creates instances of templates at the end of frames, within a time limit, so that no frame takes too long.
/// </summary>
public static class QueuedInstantiate
{
    public static IInstanceInfo<T> Enqueue<T>(Template<T> template, SceneObject? parent = null)
        where T : SceneComponent
    {
        var request = new InstanceInfo<T>(template, parent);
        GameLoop.Current.Module<InstanceQueue>().Add(request);
        return request;
    }

    private interface IInstanceInfo
    {
        bool IsDisposed { get; }

        void Instantiate(Stage stage);
    }

    private sealed class InstanceInfo<T>(Template<T> template, SceneObject? parent) : IInstanceInfo<T>, IInstanceInfo
        where T : SceneComponent
    {
        public event Action<T>? Instantiated;

        public bool IsDisposed { get; private set; }

        public void Instantiate(Stage stage)
        {
            var instance = template.Build();
            if (parent is null)
                stage.Add(instance.Object);
            else
                parent.Add(instance.Object);
            // The instance is already in the stage or under its parent when the handlers run.
            Instantiated?.Invoke(instance);
            Dispose();
        }

        public void Dispose()
        {
            // The request stays in the queue. Process drops it when its turn comes, because this
            // flag is set.
            IsDisposed = true;
            Instantiated = null;
        }
    }

    private sealed class InstanceQueue : LoopModule
    {
        /// <summary>Time limit for the instances that are created in one frame.</summary>
        private const double InstanceBatchTimeMs = 2;

        private readonly Queue<IInstanceInfo> _requests = new();

        public void Add(IInstanceInfo request) => _requests.Enqueue(request);

        protected override void OnAttached() => Loop.On(LoopPhase.EndOfFrame, ProcessRequests);

        private void ProcessRequests()
        {
            if (_requests.Count == 0)
                return;

            var startTimestamp = Stopwatch.GetTimestamp();
            // The clock is read only after a request, so at least one leaves the queue per frame,
            // even if it alone exceeds the limit. If each takes 0.9 ms, the third still starts at
            // 1.8 ms and the loop stops at 2.7 ms.
            do
            {
                Process(_requests.Dequeue());
            }
            while (_requests.Count > 0
                && Stopwatch.GetElapsedTime(startTimestamp).TotalMilliseconds <= InstanceBatchTimeMs);
        }

        private void Process(IInstanceInfo request)
        {
            if (request.IsDisposed)
                return;

            // A failed request is logged and dropped, so that the ones behind it still get their
            // turn.
            try
            {
                request.Instantiate(Loop.Stage);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, nameof(QueuedInstantiate));
            }
        }
    }
}
