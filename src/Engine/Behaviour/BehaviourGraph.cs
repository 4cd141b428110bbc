namespace Engine.Behaviour;

/// <summary>
/// A state machine that controls a unit, with additional actions that run in every state. Each state is followed by its
/// transitions, and the first one is the initial state. Every unit needs its own instance.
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
    private bool _hasOwner;

    internal List<ActionTask> AlwaysActions { get; } = [];

    internal List<GraphTransition> TransitionsFromAny { get; } = [];

    internal GraphState Entry => _states[0];

    private IEnumerable<GraphTransition> AllTransitions =>
        TransitionsFromAny.Concat(_states.SelectMany(state => state.Transitions));

    /// <summary>Declares a variable. It gets this value if it doesn't have one yet.</summary>
    public BehaviourGraph Declare<T>(string name, T value)
    {
        _declarations.Add(blackboard =>
        {
            if (!blackboard.Has(name))
                blackboard.Set(name, value);
        });
        return this;
    }

    /// <summary>Declares variables that are null at first.</summary>
    public BehaviourGraph DeclareNone(params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
            Declare<object?>(name, value: null);
        return this;
    }

    /// <summary>Adds actions that run in every state. They are updated before the actions of the state.</summary>
    public BehaviourGraph Always(params ReadOnlySpan<ActionTask> actions)
    {
        AlwaysActions.AddRange(actions);
        return this;
    }

    /// <summary>Adds a transition from all other states. It is checked before their own transitions.</summary>
    public BehaviourGraph FromAny(string to, params ConditionTask[] conditions)
    {
        TransitionsFromAny.Add(new GraphTransition(to, GraphTransitionKind.Conditions, conditions));
        return this;
    }

    /// <summary>
    /// Adds a state with actions that run at the same time. The first one determines whether the state has succeeded or
    /// failed.
    /// </summary>
    public BehaviourGraph State(string name, params ActionTask[] actions)
    {
        if (_states.Exists(state => state.Name == name))
            throw new ArgumentException($"[BehaviourGraph] there are two states named '{name}'");

        _states.Add(new GraphState(name, actions));
        return this;
    }

    /// <summary>
    /// Adds a transition from the state declared last, which is taken when all conditions hold. If several are
    /// possible, the first one is taken.
    /// </summary>
    public BehaviourGraph To(string state, params ConditionTask[] conditions) =>
        AddTransition(state, GraphTransitionKind.Conditions, conditions);

    /// <summary>Adds a transition that is taken when the first action of the state has succeeded.</summary>
    public BehaviourGraph OnSuccess(string state) => AddTransition(state, GraphTransitionKind.Success, conditions: []);

    /// <summary>Adds a transition that is taken when the first action of the state has failed.</summary>
    public BehaviourGraph OnFailure(string state) => AddTransition(state, GraphTransitionKind.Failure, conditions: []);

    /// <summary>
    /// Adds an event handler, which <see cref="BehaviourRunner.Raise{T}"/> calls at once if the graph is running.
    /// </summary>
    public BehaviourGraph On<T>(string eventName, Action<BehaviourRunner, T> handler)
    {
        _handlers.Add(eventName, (runner, value) => handler(runner, (T)value!));
        return this;
    }

    internal void Prepare(Blackboard blackboard)
    {
        if (_hasOwner)
            throw new InvalidOperationException("[BehaviourGraph] each unit needs a graph of its own");

        _hasOwner = true;

        // Without any states, the actions that run in every state need one, too.
        if (_states.Count == 0)
            State("Always");

        foreach (var transition in AllTransitions)
        {
            transition.Target = _states.Find(state => state.Name == transition.To)
                ?? throw new ArgumentException(
                    $"[BehaviourGraph] a transition leads to '{transition.To}', which doesn't exist");
        }

        foreach (var declare in _declarations)
            declare(blackboard);
    }

    internal void Attach(BehaviourRunner runner)
    {
        foreach (var action in AlwaysActions.Concat(_states.SelectMany(state => state.Actions)))
            action.Attach(runner);

        foreach (var transition in AllTransitions)
        {
            foreach (var condition in transition.Conditions)
                condition.Attach(runner);
        }
    }

    internal void Handle(BehaviourRunner runner, string eventName, object? value)
    {
        if (_handlers.TryGetValue(eventName, out var handler))
            handler(runner, value);
    }

    private BehaviourGraph AddTransition(string to, GraphTransitionKind kind, ConditionTask[] conditions)
    {
        if (_states.Count == 0)
            throw new InvalidOperationException($"[BehaviourGraph] add a state before the transition to '{to}'");

        _states[^1].Transitions.Add(new GraphTransition(to, kind, conditions));
        return this;
    }
}
