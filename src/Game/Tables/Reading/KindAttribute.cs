namespace Game.Tables;

/// <summary>The name of the class in the tables, and the meaning of its parameters there.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class KindAttribute(string name, params To[] parameters) : Attribute
{
    public string Name { get; } = name;

    public IReadOnlyList<To> Parameters { get; } = parameters;
}
