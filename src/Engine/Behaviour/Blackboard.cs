namespace Engine.Behaviour;

/// <summary>
/// Named variables of a unit. They are created when they are first set. Destroyed objects are returned as null, and a
/// component can also be read as its transform or scene object.
/// </summary>
public sealed class Blackboard
{
    private readonly Dictionary<string, BlackboardVariable> _variables = [];

    public bool Has(string name) => _variables.TryGetValue(name, out var variable) && variable.IsWritten;

    /// <summary>The value. If it was never set, it is the default, and a warning is logged.</summary>
    public T? Get<T>(string name) => Find(name).Get<T>();

    public T? GetOrDefault<T>(string name) =>
        _variables.TryGetValue(name, out var variable) && variable.IsWritten ? variable.Get<T>() : default;

    public void Set<T>(string name, T value) => Find(name).Set(value);

    /// <summary>Returns the variable itself, for code that reads it often.</summary>
    internal BlackboardVariable Find(string name)
    {
        if (_variables.TryGetValue(name, out var variable))
            return variable;

        variable = new BlackboardVariable(name);
        _variables.Add(name, variable);
        return variable;
    }
}
