namespace Logger;

/// <summary>Sends the game's log to its developers.</summary>
public interface IRemoteLogger
{
    bool LogSelfExceptions { get; set; }

    ELogLevel LogLevelMask { get; }

    /// <summary>Excludes information messages that begin with the name of this class in brackets.</summary>
    IRemoteLogger AddDeniedType<T>();

    IRemoteLogger AddCustomName(string customName);

    /// <summary>Excludes the information messages of all classes in a namespace.</summary>
    IRemoteLogger AddNamespace(string @namespace);

    /// <summary>Adds a value to every record. Ignored if the name has a value already.</summary>
    void AddCustomProperty(string name, Func<string?> valueGetter);

    void RemoveCustomProperty(string name);

    void OverrideLogLevelMask(ELogLevel levelMask);
}

/// <summary>A logger that sends nothing. Used if no server is set.</summary>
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
