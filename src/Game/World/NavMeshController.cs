namespace Game.World;

/// <inheritdoc/>
public sealed class NavMeshController(SignalBus signalBus, GameLoop loop) : INavMeshController, ISceneDataLoad, IDisposable
{
    private readonly WalkableGround _ground = loop.Module<WalkableGround>();
    private SceneLoadedDto? _sceneData;
    private TimedCall? _bake;
    private Action? _complete;
    private TimedCall? _nextUpdate;
    private IDisposable? _update;

    public void SetSceneData(SceneLoadedDto sceneData) => _sceneData = sceneData;

    public void BuildNavMesh(Action? complete, bool shouldSkipFrame)
    {
        // A single bake serves all requests since the last one.
        _bake?.Kill();
        _complete += complete;
        if (shouldSkipFrame)
            _bake = loop.Timers.NextFrame(Bake);
        else
            Bake();
    }

    public void UpdateNavMeshOnNextFrame()
    {
        if (_nextUpdate is null or { HasEnded: true })
            _nextUpdate = loop.Timers.NextFrame(() => UpdateNavMeshNow(fireSignal: true));
    }

    /// <summary>If this is called again before an update has finished, only the last callback is called.</summary>
    public void UpdateNavMeshNow(bool fireSignal, Action? complete = null)
    {
        _update?.Dispose();
        _update = _ground.RequestUpdate(() =>
        {
            if (fireSignal)
                signalBus.Fire<SignalReBuildNavMesh>();
            complete?.Invoke();
        });
    }

    public void Dispose()
    {
        _bake?.Kill();
        _nextUpdate?.Kill();
        _update?.Dispose();
    }

    private void Bake()
    {
        var complete = _complete;
        _complete = null;
        if (_sceneData is not { NavMeshSurfaces.Count: > 0 } scene)
            Log.Error("[NavigationBakerController] error : navigation surface component");
        else if (scene.NavMeshSurfaces.TrueForAll(static surface => surface.IsBaked))
            UpdateNavMeshNow(fireSignal: true);
        else
            _ground.Bake();
        complete?.Invoke();
    }
}
