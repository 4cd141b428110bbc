namespace Content.Tests.Play.Conditions;

/// <summary>A condition that a test step waits for. Its text says what is expected, or what was found instead.</summary>
public interface ICondition
{
    bool Satisfied();
}

/// <param name="objectName">Name of the object in the scene, or a path of names.</param>
public abstract class Condition<T>(string objectName, T param) : ICondition
{
    protected Condition(T param) : this("", param)
    {
    }

    protected static Stage Stage => GameLoop.Current.Stage;

    protected string ObjectName { get; } = objectName;

    protected T Param { get; } = param;

    public abstract bool Satisfied();

    public override string ToString() => $"{GetType().FullName} '{Param}'";
}

/// <summary>Satisfied when no fault is found.</summary>
public abstract class FaultlessCondition<T>(string objectName, T param) : Condition<T>(objectName, param)
{
    public sealed override bool Satisfied() => Fault().Length == 0;

    public sealed override string ToString() => Fault();

    protected abstract string Fault();
}
