/*
 * Drives all systems of a level from the callbacks of the game loop. The constructor collects the
 * systems in one feature, Initialize starts them, and the tick methods pass each phase on unless
 * the game is paused. Reset empties the contexts and starts the same systems again, while Dispose
 * shuts them down for good.
 */
using Game.App;

namespace Game.Entities;

public interface IBootstrap
{
    /// <summary>Pauses or continues all systems. Changes during the pause are handled afterwards.</summary>
    void Pause(bool isPaused);

    /// <summary>Destroys all entities and restarts all systems.</summary>
    void Reset();
}

/// <summary>A service that is reset together with the entities.</summary>
public interface IResetable
{
    void Reset();
}

/// <summary>Runs the systems of a level, in the order in which they were bound.</summary>
public sealed class MainBootstrap : IBootstrap, IInitialize, ITick, IFixedTick, ILateTick, IDisposable
{
    private readonly Contexts _contexts;
    private readonly IReadOnlyList<IResetable> _resetables;
    private readonly IApplicationState _applicationState;
    private readonly Feature _feature = new("ECS Systems");
    private bool _isInitialized;
    private bool _isPaused;

    public MainBootstrap(Contexts contexts, IReadOnlyList<ISystem> systems, IReadOnlyList<IResetable> resetables,
        IApplicationState applicationState)
    {
        _contexts = contexts;
        _resetables = resetables;
        _applicationState = applicationState;
        foreach (var system in systems)
            _feature.Add(system);
    }

    public void Initialize()
    {
        // A second call would initialize every system twice. Reset clears the flag before it calls
        // this method again.
        if (_isInitialized)
            throw new InvalidOperationException("[MainBootstrap] Bootstrap already is initialized");

        _feature.Initialize();
        _isInitialized = true;
    }

    public void Tick()
    {
        if (!_isPaused)
            _feature.Update();
    }

    public void FixedTick()
    {
        if (!_isPaused)
            _feature.FixedUpdate();
    }

    public void LateTick()
    {
        if (_isPaused)
            return;

        _feature.LateUpdate();
        // Cleanup comes last, after every late update, so systems can still see in LateUpdate what
        // Cleanup removes.
        _feature.Cleanup();
    }

    public void Pause(bool isPaused) => _isPaused = isPaused;

    public void Reset()
    {
        _isPaused = true;
        // The systems are deactivated and cleared before the entities go, so that they don't react
        // to the mass destruction.
        _feature.Deactivate();
        _feature.Clear();
        foreach (var context in _contexts.AllContexts)
        {
            // Caught for each context, so a failure in one doesn't keep the others from being
            // emptied.
            try
            {
                context.DestroyAllEntities();
                context.ResetCreationIndex();
            }
            catch (Exception exception)
            {
                Log.Info(exception.Message, this);
            }
        }

        foreach (var resetable in _resetables)
            resetable.Reset();

        // Must precede Initialize, so that the systems are active again when the first new
        // entities are created.
        _feature.Activate();
        _isInitialized = false;
        Initialize();
        // Also ends a pause that was set before the reset.
        _isPaused = false;
    }

    public void Dispose()
    {
        // When the application quits, the teardown is skipped entirely.
        if (_applicationState.IsApplicationQuit)
            return;

        _feature.Deactivate();
        _feature.Clear();
        _contexts.Reset();
    }
}
