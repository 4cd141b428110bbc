using Engine.Loop;

namespace Engine.Behaviour;

/// <summary>Common tasks for behaviour graphs, to be imported by <c>using static Engine.Behaviour.Tasks</c>.</summary>
public static class Tasks
{
    /// <summary>Binds a parameter to a variable of the blackboard.</summary>
    public static Variable Var(string name) => new(name);

    /// <summary>Runs the steps one after the other, until the last one has ended or one has failed.</summary>
    public static ActionTask Sequence(params ActionTask[] steps) => new StepSequence(steps, isEndless: false);

    /// <summary>Repeats the steps forever. If one fails, it starts again with the first one.</summary>
    public static ActionTask Repeat(params ActionTask[] steps) => new StepSequence(steps, isEndless: true);

    /// <summary>Runs companions at the same time, until the action itself ends.</summary>
    public static ActionTask With(this ActionTask action, params ActionTask[] companions) =>
        new Together([action, .. companions]);

    /// <summary>Runs the action while the condition holds, and restarts it when it holds again. Never ends.</summary>
    public static ActionTask While(this ActionTask action, ConditionTask condition) => new OnlyWhile(action, condition);

    /// <summary>Waits, in seconds of game time.</summary>
    public static ActionTask Wait(Parameter<float> seconds) => new WaitTask { Seconds = seconds };

    public static ActionTask Until(ConditionTask condition) => new UntilTask(condition);

    public static ActionTask Do<TAgent>(Action<TAgent> call) where TAgent : class => new CallTask<TAgent>(call);

    public static ActionTask Set<T>(string variable, T value) => new SetTask<T>(variable, value);

    /// <summary>Whether the variable holds something that still exists.</summary>
    public static ConditionTask IsSet(string variable) =>
        new CompareTask<object>(variable, static value => value is not null);

    public static ConditionTask IsTrue(string variable) => new CompareTask<bool>(variable, static value => value);

    public static ConditionTask Is<T>(string variable, Predicate<T?> fits) => new CompareTask<T>(variable, fits);

    public static ConditionTask Check<TAgent>(Predicate<TAgent> fits) where TAgent : class =>
        new CheckTask<TAgent>(fits);

    /// <summary>Whether the condition has held for this time without interruption.</summary>
    public static ConditionTask Lasting(this ConditionTask condition, float seconds) =>
        new LastingTask(condition, seconds);

    private sealed class WaitTask : ActionTask
    {
        private float _remainingSeconds;

        public required Parameter<float> Seconds { get; init; }

        protected override void OnExecute() => _remainingSeconds = Seconds.Value;

        protected override void OnUpdate()
        {
            _remainingSeconds -= Clock.Delta;
            if (_remainingSeconds <= Clock.Tolerance)
                End();
        }
    }

    private sealed class UntilTask(ConditionTask condition) : ActionTask
    {
        internal override void Attach(BehaviourRunner runner)
        {
            base.Attach(runner);
            condition.Attach(runner);
        }

        protected override void OnUpdate()
        {
            if (condition.Check())
                End();
        }
    }

    private sealed class CallTask<TAgent>(Action<TAgent> call) : ActionTask<TAgent> where TAgent : class
    {
        protected override void OnExecute()
        {
            call(Agent);
            End();
        }
    }

    private sealed class SetTask<T>(string variable, T value) : ActionTask
    {
        protected override void OnExecute()
        {
            Blackboard.Set(variable, value);
            End();
        }
    }

    private sealed class LastingTask(ConditionTask condition, float seconds) : ConditionTask
    {
        private double _startTime;
        private long _lastFrame = -1;

        internal override void Attach(BehaviourRunner runner)
        {
            base.Attach(runner);
            condition.Attach(runner);
        }

        protected override bool OnCheck()
        {
            if (!condition.Check())
                return false;

            // In the last frame, the condition didn't hold, or the graph was in another state.
            if (Clock.Frame > _lastFrame + 1)
                _startTime = Clock.Time;
            _lastFrame = Clock.Frame;
            return Clock.Time - _startTime >= seconds;
        }
    }

    private sealed class CompareTask<T>(string variable, Predicate<T?> fits) : ConditionTask
    {
        public Parameter<T> Value { get; } = Var(variable);

        protected override bool OnCheck() => fits(Value.Value);
    }

    private sealed class CheckTask<TAgent>(Predicate<TAgent> fits) : ConditionTask<TAgent> where TAgent : class
    {
        protected override bool OnCheck() => fits(Agent);
    }
}
