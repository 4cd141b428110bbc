namespace Engine.Composition;

/// <summary>
/// A part of a container's bindings. It may ask for services of the container above through [Inject] members, and is
/// disposed with its container if it can be.
/// </summary>
public abstract class Installer
{
    [Inject]
    public Container Container { get; private set; } = null!;

    public abstract void InstallBindings();
}
