namespace Engine.Behaviour;

internal sealed class GraphState(string name, ActionTask[] actions)
{
    public string Name => name;

    public ActionTask[] Actions => actions;

    public List<GraphExit> Exits { get; } = [];

    public ActionStatus Status => actions.Length > 0 ? actions[0].Status : ActionStatus.Running;
}

internal enum GraphExitKind
{
    Conditions,
    Success,
    Failure,
}

internal sealed class GraphExit(string to, GraphExitKind kind, ConditionTask[] conditions)
{
    public string To => to;

    public ConditionTask[] Conditions => conditions;

    public GraphState? Target { get; set; }

    public bool IsOpen(GraphState from)
    {
        if (kind != GraphExitKind.Conditions)
            return from.Status == (kind == GraphExitKind.Success ? ActionStatus.Succeeded : ActionStatus.Failed);

        foreach (var condition in conditions)
        {
            if (!condition.Check())
                return false;
        }

        return true;
    }
}
