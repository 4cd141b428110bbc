namespace Engine.Composition;

/// <summary>
/// A group of bindings. It can get services of the parent container through [Inject] fields. If it implements
/// IInitialize, IDisposable or a tick interface itself, it is called after the services.
/// </summary>
public abstract class Installer
{
    [field: Inject]
    public Container Container { get; private set; } = null!;

    public abstract void InstallBindings();
}
