using Engine.Logging;

namespace Engine.Behaviour;

/// <summary>
/// Refers to a blackboard variable. It can be assigned to a <see cref="Parameter{T}"/> in place of a value.
/// </summary>
public readonly record struct Variable(string Name);

/// <summary>A parameter of a task: a blackboard variable or a value of its own.</summary>
public sealed class Parameter<T> : IParameter
{
    private readonly string? _name;
    private T? _own;
    private BlackboardVariable? _variable;

    public Parameter(T? value) => _own = value;

    public Parameter(Variable variable) => _name = variable.Name;

    public T? Value
    {
        get => _variable is null ? _own : _variable.Get<T>();
        set
        {
            if (_variable is null)
                _own = value;
            else
                _variable.Set(value);
        }
    }

    public static implicit operator Parameter<T>(T? value) => new(value);

    public static implicit operator Parameter<T>(Variable variable) => new(variable);

    void IParameter.Bind(Blackboard blackboard, GraphTask task)
    {
        if (_name is null)
            return;

        if (!blackboard.Has(_name))
        {
            Log.Error($"[{task.GetType().Name}] the blackboard has no variable '{_name}'. "
                + "Declare it in the graph, or set it before the graph starts", task);
        }

        _variable = blackboard.Find(_name);
    }
}

internal interface IParameter
{
    void Bind(Blackboard blackboard, GraphTask task);
}
