namespace Logger;

/// <summary>Sends the game's log to those who look after it.</summary>
public interface IRemoteLogger
{
    ELogLevel LogLevelMask { get; }

    /// <summary>Adds a value to every record. The first one under a name stays.</summary>
    void AddCustomProperty(string name, Func<string?> valueGetter);

    void RemoveCustomProperty(string name);

    void OverrideLogLevelMask(ELogLevel levelMask);
}

/// <summary>Stands in where nobody listens: nothing leaves the machine.</summary>
public sealed class RemoteLoggerWrapper : IRemoteLogger
{
    public ELogLevel LogLevelMask => ELogLevel.None;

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
