namespace Engine.Composition;

/// <summary>A fault in the bindings. The message names everybody who asked, from the outermost on.</summary>
public sealed class CompositionException(string message) : Exception(message);
