/*
 * Evaluates conditions as a tree. Subclasses answer in OnCheck, and the operators wrap their
 * operands in a Combined node, whose check calls Check on its parts. Attach takes the same path
 * down and must come before the first check that uses the runner.
 */
using Engine.Logging;

namespace Engine.Behaviour;

/// <summary>A condition in a behaviour graph. Conditions can be combined with !, &amp; and |.</summary>
public abstract class ConditionTask : GraphTask
{
    protected abstract bool OnCheck();

    /// <summary>Exceptions are logged and count as false.</summary>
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

    /// <summary>
    /// The part catches its own exceptions, so a condition that throws counts as false and its
    /// negation as true.
    /// </summary>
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
            // Transitions list just the outermost condition, so the parts get their runner here.
            foreach (var part in parts)
                part.Attach(runner);
        }

        protected override bool OnCheck() => check(parts);
    }
}

/// <summary>A condition that needs a component of the unit.</summary>
public abstract class ConditionTask<TAgent> : ConditionTask where TAgent : class
{
    private TAgent? _agent;

    /// <summary>
    /// Looked up at first use, because FindAgent needs the runner, then kept.
    /// </summary>
    protected TAgent Agent => _agent ??= FindAgent<TAgent>();
}
