/*
 * Bakes or updates the walkable ground, and merges requests that come close together. BuildNavMesh
 * collects callbacks for one Bake, now or in the next frame. Bake uses the surfaces from
 * SetSceneData, so that has to be called first. Surfaces that are all baked already only need an
 * update.
 */
namespace Game.World;

/// <inheritdoc/>
public sealed class NavMeshController(SignalBus signalBus, GameLoop loop) : INavMeshController, ISceneDataLoad, IDisposable
{
    private readonly WalkableGround _ground = loop.Module<WalkableGround>();
    private SceneLoadedDto? _sceneData;
    private TimedCall? _nextBake;
    private Action? _onBaked;
    private TimedCall? _nextUpdate;
    private IDisposable? _runningUpdate;

    public void SetSceneData(SceneLoadedDto sceneData) => _sceneData = sceneData;

    public void BuildNavMesh(Action? complete, bool shouldSkipFrame)
    {
        // A single bake serves all requests since the last one.
        _nextBake?.Kill();
        // Killing the timer drops only the call. Earlier callbacks stay in this delegate and are
        // called by the next bake.
        _onBaked += complete;
        if (shouldSkipFrame)
            _nextBake = loop.Timers.NextFrame(Bake);
        else
            Bake();
    }

    public void UpdateNavMeshOnNextFrame()
    {
        // While an update is still waiting for its frame, further calls add nothing.
        if (_nextUpdate is null or { HasEnded: true })
            _nextUpdate = loop.Timers.NextFrame(() => UpdateNavMeshNow(fireSignal: true));
    }

    /// <summary>
    /// Updates the mesh. If this is called again before an update has finished, only the last callback is called.
    /// </summary>
    public void UpdateNavMeshNow(bool fireSignal, Action? complete = null)
    {
        _runningUpdate?.Dispose();
        _runningUpdate = _ground.RequestUpdate(() =>
        {
            if (fireSignal)
                signalBus.Fire<SignalReBuildNavMesh>();
            complete?.Invoke();
        });
    }

    public void Dispose()
    {
        _nextBake?.Kill();
        _nextUpdate?.Kill();
        _runningUpdate?.Dispose();
    }

    private void Bake()
    {
        var onBaked = _onBaked;
        // Emptied before the callbacks run, so one that requests another bake starts a new
        // collection.
        _onBaked = null;
        if (_sceneData is not { NavMeshSurfaces.Count: > 0 } scene)
            Log.Error("[NavigationBakerController] error : navigation surface component");
        else if (scene.NavMeshSurfaces.TrueForAll(static surface => surface.IsBaked))
            UpdateNavMeshNow(fireSignal: true);
        else
            _ground.Bake();

        // Called in all three cases, even without surfaces. It tells that the request was handled,
        // not that a mesh is there.
        onBaked?.Invoke();
    }
}
