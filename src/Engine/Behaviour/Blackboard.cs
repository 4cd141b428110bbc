namespace Engine.Behaviour;

/// <summary>
/// What a unit knows, by name. Writing adds a value. A destroyed object reads as none, and a component also reads as
/// its transform or its scene object.
/// </summary>
public sealed class Blackboard
{
    private readonly Dictionary<string, BlackboardVariable> _variables = [];

    public bool Has(string name) => _variables.TryGetValue(name, out var variable) && variable.IsWritten;

    /// <summary>The value, or the default (and a line in the log) if nobody ever wrote one.</summary>
    public T? Get<T>(string name) => Find(name).Get<T>();

    public void Set<T>(string name, T value) => Find(name).Set(value);

    /// <summary>The place of a value, for those who read it often.</summary>
    internal BlackboardVariable Find(string name)
    {
        if (!_variables.TryGetValue(name, out var variable))
            _variables.Add(name, variable = new BlackboardVariable(name));
        return variable;
    }
}
