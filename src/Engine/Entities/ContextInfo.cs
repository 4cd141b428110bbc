namespace Engine.Entities;

/// <summary>The name of a context and its components in the order of their indices.</summary>
public sealed record ContextInfo(
    string Name, IReadOnlyList<string> ComponentNames, IReadOnlyList<Type> ComponentTypes);
