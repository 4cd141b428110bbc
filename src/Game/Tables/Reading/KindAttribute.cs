namespace Game.Tables;

/// <summary>The name that the class has in the tables, and what its parameters there are.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class KindAttribute(string name, params To[] parameters) : Attribute
{
    public string Name { get; } = name;

    public IReadOnlyList<To> Parameters { get; } = parameters;
}
