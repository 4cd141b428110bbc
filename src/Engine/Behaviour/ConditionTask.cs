using Engine.Logging;

namespace Engine.Behaviour;

/// <summary>A question that a graph asks. Conditions combine with !, &amp; and |.</summary>
public abstract class ConditionTask : GraphTask
{
    protected abstract bool OnCheck();

    /// <summary>A condition that throws is logged and does not hold.</summary>
    internal bool Check()
    {
        try
        {
            return OnCheck();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
            return false;
        }
    }

    public static ConditionTask operator !(ConditionTask condition) =>
        new Combined([condition], static parts => !parts[0].Check());

    public static ConditionTask operator &(ConditionTask first, ConditionTask second) =>
        new Combined([first, second], static parts => parts[0].Check() && parts[1].Check());

    public static ConditionTask operator |(ConditionTask first, ConditionTask second) =>
        new Combined([first, second], static parts => parts[0].Check() || parts[1].Check());

    private sealed class Combined(ConditionTask[] parts, Func<ConditionTask[], bool> check) : ConditionTask
    {
        internal override void Attach(BehaviourRunner runner)
        {
            base.Attach(runner);
            foreach (var part in parts)
                part.Attach(runner);
        }

        protected override bool OnCheck() => check(parts);
    }
}

/// <summary>A question about something on the unit's object.</summary>
public abstract class ConditionTask<TAgent> : ConditionTask where TAgent : class
{
    private TAgent? _agent;

    protected TAgent Agent => _agent ??= FindAgent<TAgent>();
}
