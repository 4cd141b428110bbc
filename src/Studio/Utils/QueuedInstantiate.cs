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
            Instantiated?.Invoke(instance);
            Dispose();
        }

        public void Dispose()
        {
            IsDisposed = true;
            Instantiated = null;
        }
    }

    private sealed class InstanceQueue : LoopModule
    {
        private const double InstanceBatchTimeMs = 2;

        private readonly Queue<IInstanceInfo> _requests = new();

        public void Add(IInstanceInfo request) => _requests.Enqueue(request);

        protected override void OnAttached() => Loop.On(LoopPhase.EndOfFrame, ProcessRequests);

        private void ProcessRequests()
        {
            long? start = null;
            while (_requests.Count > 0
                && (start is not { } from || Stopwatch.GetElapsedTime(from).TotalMilliseconds <= InstanceBatchTimeMs))
            {
                start ??= Stopwatch.GetTimestamp();
                var request = _requests.Dequeue();
                if (request.IsDisposed)
                    continue;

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
}
