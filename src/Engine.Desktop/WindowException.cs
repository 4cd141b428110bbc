namespace Engine.Desktop;

/// <summary>The window can't be opened or drawn in. The message is a sentence for the player.</summary>
public sealed class WindowException(string message) : Exception(message);
