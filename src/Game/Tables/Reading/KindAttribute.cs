namespace Game.Tables;

/// <summary>Sets the name of a class in the tables, and the meaning of its parameters there.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class KindAttribute(string name, params ReferenceKind[] parameters) : Attribute
{
    public string Name { get; } = name;

    public IReadOnlyList<ReferenceKind> Parameters { get; } = parameters;
}
