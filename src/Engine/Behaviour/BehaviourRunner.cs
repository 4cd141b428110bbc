using Engine.Scenes;

namespace Engine.Behaviour;

/// <summary>
/// Runs the graph of a unit once it is started. It may be stopped, and the unit destroyed, from inside the graph's own
/// update, which then ends quietly. The blackboard keeps its values all the time.
/// </summary>
public sealed class BehaviourRunner : SceneComponent
{
    private readonly BehaviourGraph _graph;
    private GraphState? _state;
    private bool _isAttached;
    private int _run;

    public BehaviourRunner(BehaviourGraph graph)
    {
        _graph = graph;
        graph.Prepare(Blackboard);
    }

    public Blackboard Blackboard { get; } = new();

    /// <summary>Started, and neither paused nor stopped since.</summary>
    public bool IsActing => IsStarted && !IsPaused;

    public bool IsStarted { get; private set; }

    public bool IsPaused { get; private set; }

    /// <summary>The active state; null before the first update after a start.</summary>
    public string? StateName => _state?.Name;

    /// <summary>Begins at the entry state with the next update. A paused graph goes on where it was.</summary>
    public void Start()
    {
        IsStarted = true;
        IsPaused = false;
    }

    public void Stop()
    {
        if (!IsStarted)
            return;
        IsStarted = false;
        IsPaused = false;
        _run++;
        var state = _state;
        _state = null;
        foreach (var action in _graph.AlwaysActions)
            action.Reset();
        foreach (var action in state?.Actions ?? [])
            action.Reset();
    }

    public void Pause() => IsPaused = IsStarted;

    public void Resume() => IsPaused = false;

    /// <summary>Tells the graph that something has happened. Graphs that don't act don't notice.</summary>
    public void Raise<T>(string happening, T value)
    {
        if (IsActing)
            _graph.Handle(this, happening, value);
    }

    protected override void OnUpdate()
    {
        if (!IsActing)
            return;
        if (!_isAttached)
        {
            _isAttached = true;
            _graph.Attach(this);
        }

        var run = _run;
        foreach (var action in _graph.AlwaysActions)
        {
            if (!IsStill(run))
                return;
            if (action.Status == ActionStatus.Resting)
                action.Begin();
            action.Update();
        }

        if (!IsStill(run))
            return;
        if (_state is null)
            Enter(_graph.Entry, run);
        else if (FindExit(_state) is { } next && IsStill(run))
            Enter(next, run);
        for (var i = 0; IsStill(run) && i < _state!.Actions.Length; i++)
            _state.Actions[i].Update();
    }

    protected override void OnDestroyed() => Stop();

    private bool IsStill(int run) => run == _run && IsActing && !Object.IsDestroyed;

    private GraphState? FindExit(GraphState state)
    {
        foreach (var exit in _graph.ExitsFromAny)
        {
            if (exit.Target != state && exit.IsOpen(state))
                return exit.Target;
        }

        foreach (var exit in state.Exits)
        {
            if (exit.IsOpen(state))
                return exit.Target;
        }

        return null;
    }

    private void Enter(GraphState next, int run)
    {
        foreach (var action in _state?.Actions ?? [])
            action.Reset();
        if (!IsStill(run))
            return;
        _state = next;
        for (var i = 0; IsStill(run) && i < next.Actions.Length; i++)
            next.Actions[i].Begin();
    }
}
