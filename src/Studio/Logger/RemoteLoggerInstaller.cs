namespace Logger;

/// <summary>Binds the remote logger, or one that does nothing if no server is set.</summary>
public sealed class RemoteLoggerInstaller(Template<RemoteLogger> remoteLoggerTemplate) : Installer
{
    public override void InstallBindings()
    {
        if (remoteLoggerTemplate.Sample.Host.Length > 0)
            Container.Bind<RemoteLogger>().CopyOf(remoteLoggerTemplate).Eager();
        else
            Container.Bind<RemoteLoggerWrapper>();
    }
}
