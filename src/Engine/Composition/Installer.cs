namespace Engine.Composition;

/// <summary>
/// A part of a container's bindings. It may ask for services of the container above through [Inject] fields. Steps of
/// its own (IInitialize, IDisposable and the others) run after those of the services.
/// </summary>
public abstract class Installer
{
    [field: Inject]
    public Container Container { get; private set; } = null!;

    public abstract void InstallBindings();
}
