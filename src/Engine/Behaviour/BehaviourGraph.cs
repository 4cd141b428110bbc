namespace Engine.Behaviour;

/// <summary>
/// How a unit decides: actions that always run, and states of which one is active. It is written down state by state,
/// each followed by the ways out of it; the first state is the entry. A graph belongs to one unit.
/// <code>
/// new BehaviourGraph()
///     .DeclareNone("Target")
///     .Always(new SetTarget())
///     .State("Guard", new FacePost())
///         .To("Chase", IsSet("Target"))
///     .State("Chase", new WalkToTarget())
///         .To("Guard", !IsSet("Target"))
/// </code>
/// </summary>
public sealed class BehaviourGraph
{
    private readonly List<Action<Blackboard>> _declarations = [];
    private readonly List<GraphState> _states = [];
    private readonly Dictionary<string, Action<BehaviourRunner, object?>> _handlers = [];
    private bool _isTaken;

    internal List<ActionTask> AlwaysActions { get; } = [];

    internal List<GraphExit> ExitsFromAny { get; } = [];

    internal GraphState Entry => _states[0];

    /// <summary>A variable that the graph expects, and its value until somebody writes another.</summary>
    public BehaviourGraph Declare<T>(string name, T value)
    {
        _declarations.Add(blackboard =>
        {
            if (!blackboard.Has(name))
                blackboard.Set(name, value);
        });
        return this;
    }

    /// <summary>Variables that hold nothing at first.</summary>
    public BehaviourGraph DeclareNone(params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
            Declare<object?>(name, null);
        return this;
    }

    /// <summary>Runs beside all states, and before them in each frame.</summary>
    public BehaviourGraph Always(params ReadOnlySpan<ActionTask> actions)
    {
        AlwaysActions.AddRange(actions);
        return this;
    }

    /// <summary>Leads out of every state; asked before the states' own ways.</summary>
    public BehaviourGraph FromAny(string to, params ConditionTask[] conditions)
    {
        ExitsFromAny.Add(new GraphExit(to, GraphExitKind.Conditions, conditions));
        return this;
    }

    /// <summary>Actions that run at the same time. The first one leads: with it the state is done.</summary>
    public BehaviourGraph State(string name, params ActionTask[] actions)
    {
        if (_states.Exists(state => state.Name == name))
            throw new ArgumentException($"[BehaviourGraph] there are two states '{name}'");
        _states.Add(new GraphState(name, actions));
        return this;
    }

    /// <summary>
    /// Leads from the last state to another when all conditions hold. The first way that is open is taken.
    /// </summary>
    public BehaviourGraph To(string state, params ConditionTask[] conditions) =>
        AddExit(state, GraphExitKind.Conditions, conditions);

    /// <summary>Leads on when the state's first action has ended well.</summary>
    public BehaviourGraph Then(string state) => AddExit(state, GraphExitKind.Success, []);

    /// <summary>Leads on when the state's first action has failed.</summary>
    public BehaviourGraph IfFailed(string state) => AddExit(state, GraphExitKind.Failure, []);

    /// <summary>What happens at once when <see cref="BehaviourRunner.Raise{T}"/> is called on a running graph.</summary>
    public BehaviourGraph On<T>(string happening, Action<BehaviourRunner, T> handler)
    {
        _handlers.Add(happening, (runner, value) => handler(runner, (T)value!));
        return this;
    }

    internal void Prepare(Blackboard blackboard)
    {
        if (_isTaken)
            throw new InvalidOperationException("[BehaviourGraph] a graph belongs to one unit: build another");
        _isTaken = true;
        if (_states.Count == 0)
            State("Always");
        foreach (var exit in ExitsFromAny.Concat(_states.SelectMany(state => state.Exits)))
        {
            exit.Target = _states.Find(state => state.Name == exit.To)
                ?? throw new ArgumentException($"[BehaviourGraph] a way leads to '{exit.To}', which is no state");
        }

        foreach (var declare in _declarations)
            declare(blackboard);
    }

    internal void Attach(BehaviourRunner runner)
    {
        foreach (var action in AlwaysActions.Concat(_states.SelectMany(state => state.Actions)))
            action.Attach(runner);
        foreach (var exit in ExitsFromAny.Concat(_states.SelectMany(state => state.Exits)))
        {
            foreach (var condition in exit.Conditions)
                condition.Attach(runner);
        }
    }

    internal void Handle(BehaviourRunner runner, string happening, object? value)
    {
        if (_handlers.TryGetValue(happening, out var handler))
            handler(runner, value);
    }

    private BehaviourGraph AddExit(string to, GraphExitKind kind, ConditionTask[] conditions)
    {
        if (_states.Count == 0)
            throw new InvalidOperationException($"[BehaviourGraph] a way to '{to}' stands before the first state");
        _states[^1].Exits.Add(new GraphExit(to, kind, conditions));
        return this;
    }
}
