namespace Logger;

/// <summary>Sends the game's log to those who look after it.</summary>
public interface IRemoteLogger
{
    bool LogSelfExceptions { get; set; }

    ELogLevel LogLevelMask { get; }

    /// <summary>Information messages that begin with the name of this class in brackets are not sent.</summary>
    IRemoteLogger AddDeniedType<T>();

    IRemoteLogger AddCustomName(string customName);

    /// <summary>Denies all classes of a namespace.</summary>
    IRemoteLogger AddNamespace(string @namespace);

    /// <summary>Adds a value to every record. The first one under a name stays.</summary>
    void AddCustomProperty(string name, Func<string?> valueGetter);

    void RemoveCustomProperty(string name);

    void OverrideLogLevelMask(ELogLevel levelMask);
}

/// <summary>Stands in where nobody listens: nothing leaves the machine.</summary>
public sealed class RemoteLoggerWrapper : IRemoteLogger
{
    public bool LogSelfExceptions { get; set; }

    public ELogLevel LogLevelMask => ELogLevel.None;

    public IRemoteLogger AddDeniedType<T>() => this;

    public IRemoteLogger AddCustomName(string customName) => this;

    public IRemoteLogger AddNamespace(string @namespace) => this;

    public void AddCustomProperty(string name, Func<string?> valueGetter)
    {
    }

    public void RemoveCustomProperty(string name)
    {
    }

    public void OverrideLogLevelMask(ELogLevel levelMask)
    {
    }
}
