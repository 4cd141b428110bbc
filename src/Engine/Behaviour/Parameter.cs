using Engine.Logging;

namespace Engine.Behaviour;

/// <summary>
/// Refers to a blackboard variable. It can be assigned to a <see cref="Parameter{T}"/> in place of a value.
/// </summary>
public readonly record struct Variable(string Name);

/// <summary>A parameter of a task: a blackboard variable or a value of its own.</summary>
public sealed class Parameter<T> : IParameter
{
    private readonly string? _variableName;
    private T? _ownValue;
    private BlackboardVariable? _variable;

    public Parameter(T? value) => _ownValue = value;

    public Parameter(Variable variable) => _variableName = variable.Name;

    public T? Value
    {
        get => _variable is null ? _ownValue : _variable.Get<T>();
        set
        {
            if (_variable is null)
                _ownValue = value;
            else
                _variable.Set(value);
        }
    }

    public static implicit operator Parameter<T>(T? value) => new(value);

    public static implicit operator Parameter<T>(Variable variable) => new(variable);

    void IParameter.Bind(Blackboard blackboard, GraphTask task)
    {
        if (_variableName is null)
            return;

        if (!blackboard.Has(_variableName))
        {
            Log.Error($"[{task.GetType().Name}] the blackboard has no variable '{_variableName}'. "
                + "Declare it in the graph, or set it before the graph starts", task);
        }

        _variable = blackboard.Find(_variableName);
    }
}

internal interface IParameter
{
    void Bind(Blackboard blackboard, GraphTask task);
}
