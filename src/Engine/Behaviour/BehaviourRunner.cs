using Engine.Scenes;

namespace Engine.Behaviour;

/// <summary>
/// Runs the behaviour graph of a unit. Actions may stop the graph or destroy the unit during an update, which then ends
/// early. The blackboard keeps its values when the graph is stopped.
/// </summary>
public sealed class BehaviourRunner : SceneComponent
{
    private readonly BehaviourGraph _graph;
    private GraphState? _state;
    private bool _isAttached;

    /// <summary>
    /// Increases whenever the graph is stopped. An update that finds another number than at its beginning ends early.
    /// </summary>
    private int _runNumber;

    public BehaviourRunner(BehaviourGraph graph)
    {
        _graph = graph;
        graph.Prepare(Blackboard);
    }

    public Blackboard Blackboard { get; } = new();

    public bool IsActing => IsStarted && !IsPaused;

    public bool IsStarted { get; private set; }

    public bool IsPaused { get; private set; }

    /// <summary>Name of the active state, or null before the first update.</summary>
    public string? StateName => _state?.Name;

    /// <summary>Starts with the initial state at the next update. A paused graph continues where it was.</summary>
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
        _runNumber++;

        var lastState = _state;
        _state = null;
        foreach (var action in _graph.AlwaysActions)
            action.Reset();
        foreach (var action in lastState?.Actions ?? [])
            action.Reset();
    }

    public void Pause() => IsPaused = IsStarted;

    /// <summary>Sends an event to the graph, even while it is paused. A stopped graph ignores it.</summary>
    public void Raise<T>(string eventName, T value)
    {
        if (IsStarted)
            _graph.Handle(this, eventName, value);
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

        var runNumber = _runNumber;
        foreach (var action in _graph.AlwaysActions)
        {
            if (!IsStillRunning(runNumber))
                return;

            if (action.Status == ActionStatus.Resting)
                action.Begin();
            action.Update();
        }

        if (!IsStillRunning(runNumber))
            return;

        if (_state is null)
            Enter(_graph.Entry, runNumber);
        else if (FindNextState(_state) is { } nextState && IsStillRunning(runNumber))
            Enter(nextState, runNumber);

        for (var i = 0; IsStillRunning(runNumber) && i < _state!.Actions.Length; i++)
            _state.Actions[i].Update();
    }

    protected override void OnDestroyed() => Stop();

    private bool IsStillRunning(int runNumber) => runNumber == _runNumber && IsActing && !Object.IsDestroyed;

    private GraphState? FindNextState(GraphState state)
    {
        foreach (var transition in _graph.TransitionsFromAny)
        {
            if (transition.Target != state && transition.IsPossible(state))
                return transition.Target;
        }

        foreach (var transition in state.Transitions)
        {
            if (transition.IsPossible(state))
                return transition.Target;
        }

        return null;
    }

    private void Enter(GraphState nextState, int runNumber)
    {
        foreach (var action in _state?.Actions ?? [])
            action.Reset();
        if (!IsStillRunning(runNumber))
            return;

        _state = nextState;
        for (var i = 0; IsStillRunning(runNumber) && i < nextState.Actions.Length; i++)
            nextState.Actions[i].Begin();
    }
}
