namespace Engine.Composition;

/// <summary>
/// An error in the bindings. The message lists the classes that were being created, starting with the outermost.
/// </summary>
public sealed class CompositionException(string message) : Exception(message);
