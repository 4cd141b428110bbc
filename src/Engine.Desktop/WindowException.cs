namespace Engine.Desktop;

/// <summary>Thrown if the window can't be opened or drawn to. The message is for the player.</summary>
public sealed class WindowException(string message) : Exception(message);
