/*
 * Builds error texts from lines: what the caller tried, in the derived types the state that ruled
 * it out, and last a hint on what to do.
 */
namespace Engine.Entities;

/// <summary>An entity, group or index was used in a way that its state doesn't allow.</summary>
public class EntityException(string message, string hint) : Exception($"{message}\n{hint}");

/// <summary>
/// Callers pass only the failed action, since the state and the hint are fixed here.
/// </summary>
public sealed class EntityNotEnabledException(string message) : EntityException($"{message}\nEntity is not enabled!",
    "The entity has already been destroyed. You cannot modify destroyed entities.");

public sealed class ComponentPresentException(int index, string message, string hint)
    : EntityException($"{message}\nEntity already has a component at index {index}!", hint)
{
    public int Index { get; } = index;
}

public sealed class ComponentAbsentException(int index, string message, string hint)
    : EntityException($"{message}\nEntity does not have a component at index {index}!", hint)
{
    public int Index { get; } = index;
}
