/*
 * Describes the states of a graph and the transitions that leave them. The runner asks IsPossible,
 * which looks at the status of the state's first action or at the conditions, depending on the
 * kind.
 */
namespace Engine.Behaviour;

internal sealed class GraphState(string name, ActionTask[] actions)
{
    public string Name => name;

    public ActionTask[] Actions => actions;

    public List<GraphTransition> Transitions { get; } = [];

    /// <summary>The status of the first action. A state without actions runs until a condition ends it.</summary>
    public ActionStatus Status => actions.Length > 0 ? actions[0].Status : ActionStatus.Running;
}

internal enum GraphTransitionKind
{
    Conditions,
    Success,
    Failure,
}

internal sealed class GraphTransition(string to, GraphTransitionKind kind, ConditionTask[] conditions)
{
    public string To => to;

    public ConditionTask[] Conditions => conditions;

    /// <summary>
    /// Null until BehaviourGraph.Prepare finds the state named by To.
    /// </summary>
    public GraphState? Target { get; set; }

    public bool IsPossible(GraphState from)
    {
        // Transitions are checked before the state's actions update, so a success during an update
        // takes effect in the next one.
        if (kind == GraphTransitionKind.Success)
            return from.Status == ActionStatus.Succeeded;
        if (kind == GraphTransitionKind.Failure)
            return from.Status == ActionStatus.Failed;

        // Without conditions the loop is skipped and the transition is possible at once.
        foreach (var condition in conditions)
        {
            if (!condition.Check())
                return false;
        }

        return true;
    }
}
