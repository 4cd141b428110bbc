using Engine.Composition;
using Engine.Logging;
using Engine.Loop;
using Engine.Navigation;
using Game.Saves;

namespace Game.World;

/// <inheritdoc/>
public sealed class NavMeshController(GameLoop loop) : INavMeshController, ISceneDataLoad, IDisposable
{
    private readonly WalkableGround _ground = loop.Module<WalkableGround>();
    private SceneLoadedDto? _sceneData;
    private TimedCall? _bake;
    private Action? _complete;
    private TimedCall? _nextUpdate;

    public void SetSceneData(SceneLoadedDto sceneData) => _sceneData = sceneData;

    public void BuildNavMesh(Action? complete, bool shouldSkipFrame)
    {
        // One bake is enough for all who have asked for it since the last one.
        _bake?.Kill();
        _complete += complete;
        if (shouldSkipFrame)
            _bake = loop.Timers.NextFrame(Bake);
        else
            Bake();
    }

    public void UpdateNavMeshOnNextFrame()
    {
        if (_nextUpdate is null or { IsOver: true })
            _nextUpdate = loop.Timers.NextFrame(UpdateNavMeshNow);
    }

    public void UpdateNavMeshNow() => _ground.RequestUpdate();

    public void Dispose()
    {
        _bake?.Kill();
        _nextUpdate?.Kill();
    }

    private void Bake()
    {
        var complete = _complete;
        _complete = null;
        if (_sceneData is not { NavMeshSurfaces.Count: > 0 } scene)
            Log.Error("[NavigationBakerController] error : navigation surface component");
        else if (scene.NavMeshSurfaces.TrueForAll(static surface => surface.IsBaked))
            UpdateNavMeshNow();
        else
            _ground.Bake();
        complete?.Invoke();
    }
}
