using Engine.Logging;

namespace Engine.Composition;

/// <summary>
/// Initialises, updates and disposes the singletons of a container, sorted by their order value and then by binding
/// order.
/// </summary>
internal sealed class Lifecycle
{
    private readonly List<(int Order, int Index, object Instance)> _instances = [];
    private readonly PriorityQueue<IInitialize, (int Order, int Index)> _waiting = new();
    private ITick[] _ticks = [];
    private IFixedTick[] _fixedTicks = [];
    private ILateTick[] _lateTicks = [];
    private bool _isSorted = true;
    private bool _isStarted;
    private bool _isInitializing;
    private bool _hasEnded;

    /// <summary>Whether instances of the class are called at the start or in each frame.</summary>
    public static bool HasSteps(Type type) =>
        type.IsAssignableTo(typeof(IInitialize))
        || type.IsAssignableTo(typeof(ITick))
        || type.IsAssignableTo(typeof(IFixedTick))
        || type.IsAssignableTo(typeof(ILateTick));

    public void Add(object instance, int order, int index)
    {
        _instances.Add((order, index, instance));
        _isSorted = false;
        if (instance is IInitialize initialize)
            _waiting.Enqueue(initialize, (order, index));
    }

    public void Start()
    {
        _isStarted = true;
        InitializeWaiting();
    }

    /// <summary>Initialises all instances that are waiting for it, such as singletons created on first use.</summary>
    public void InitializeWaiting()
    {
        if (!_isStarted || _isInitializing)
            return;

        _isInitializing = true;
        while (!_hasEnded && _waiting.TryDequeue(out var next, out _))
            Guard(next, static step => step.Initialize());
        _isInitializing = false;
    }

    public void Tick()
    {
        Sort();
        Run(_ticks, static step => step.Tick());
    }

    public void FixedTick()
    {
        Sort();
        Run(_fixedTicks, static step => step.FixedTick());
    }

    public void LateTick()
    {
        Sort();
        Run(_lateTicks, static step => step.LateTick());
    }

    public void End()
    {
        _hasEnded = true;
        Sort();

        // The list may grow meanwhile: a service that is disposed can request one that hasn't been created yet.
        for (var i = 0; i < _instances.Count; i++)
        {
            if (_instances[i].Instance is IDisposable disposable)
                Guard(disposable, static step => step.Dispose());
        }
    }

    private static void Guard<T>(T step, Action<T> call) where T : class
    {
        try
        {
            call(step);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, step);
        }
    }

    private void Run<T>(T[] steps, Action<T> call) where T : class
    {
        if (!_isStarted)
            return;

        foreach (var step in steps)
        {
            // A step may close the whole scene.
            if (_hasEnded)
                return;

            Guard(step, call);
        }
    }

    private void Sort()
    {
        if (_isSorted)
            return;

        _isSorted = true;
        _instances.Sort(static (a, b) => (a.Order, a.Index).CompareTo((b.Order, b.Index)));
        var instances = _instances.ConvertAll(static entry => entry.Instance);
        _ticks = [.. instances.OfType<ITick>()];
        _fixedTicks = [.. instances.OfType<IFixedTick>()];
        _lateTicks = [.. instances.OfType<ILateTick>()];
    }
}
