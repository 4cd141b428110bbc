using System.Globalization;
using Engine.Net;
using Newtonsoft.Json;
using Utils;

namespace Logger;

/// <summary>
/// Sends log messages to a server, one per request and one request at a time. If sending fails, the message is lost. If too
/// many are waiting, the oldest is dropped. Nothing is logged after the first exception, since later errors are usually
/// caused by that.
/// </summary>
public sealed class RemoteLogger : SceneComponent, IRemoteLogger
{
    private const int MESSAGE_POOL_SIZE = 64;
    private const string SESSION_SAVE_KEY = "Logger.Session.Number";
    private const string InstallationKey = "Logger.Installation.Id";
    private const double TimeoutSeconds = 5;

    private readonly Dictionary<string, Func<string?>> _customParameters = [];
    private readonly HashSet<string> _deniedTypes = [];
    private readonly Queue<string> _messagePool = new(MESSAGE_POOL_SIZE);
    private readonly int _mainThreadId = Environment.CurrentManagedThreadId;
    private string _sessionNumber = "";
    private string _installationId = "";
    private bool _hasException;
    private bool _isRecording;
    private bool _isSending;

    /// <summary>URL of the server.</summary>
    public required string Host { get; init; }

    /// <summary>Name of the application, which is part of each message.</summary>
    public required string Source { get; init; }

    /// <summary>Returns false if the player has refused.</summary>
    public Func<bool> MaySend { get; init; } = static () => true;

    public ELogLevel LogLevelMask { get; set; } = ELogLevel.Exception | ELogLevel.Error | ELogLevel.Assert;

    public bool LogSelfExceptions { get; set; }

    public IRemoteLogger AddDeniedType<T>() => AddCustomName(typeof(T).Name);

    public IRemoteLogger AddCustomName(string customName)
    {
        _deniedTypes.Add(customName);
        return this;
    }

    public IRemoteLogger AddNamespace(string @namespace)
    {
        foreach (var type in AppDomain.CurrentDomain.GetAssemblies().SelectMany(static assembly => assembly.GetTypes()))
        {
            if (type.Namespace == @namespace)
                AddCustomName(type.Name);
        }

        return this;
    }

    public void AddCustomProperty(string name, Func<string?> valueGetter) =>
        _customParameters.TryAdd(name, valueGetter);

    public void RemoveCustomProperty(string name) => _customParameters.Remove(name);

    public void OverrideLogLevelMask(ELogLevel levelMask) => LogLevelMask = levelMask;

    protected override void OnStart()
    {
        Object.Stage.MakePersistent(Object);
        var preferences = Loop.Module<Preferences>();
        var session = preferences.GetInt(SESSION_SAVE_KEY) + 1;
        preferences.Set(SESSION_SAVE_KEY, session);
        _sessionNumber = session.ToString(CultureInfo.InvariantCulture);

        // A random id distinguishes installations without identifying the player.
        if (!preferences.Has(InstallationKey))
            preferences.Set(InstallationKey, Guid.NewGuid().ToString());
        _installationId = preferences.GetString(InstallationKey);

        Log.Written += OnLog;
    }

    protected override void OnUpdate()
    {
        if (!_isSending && _messagePool.Count > 0)
            Background.Watch(nameof(RemoteLogger), SendAll());
    }

    protected override void OnDestroyed() => Log.Written -= OnLog;

    private static ELogLevel LevelOf(LogLevel type) => type switch
    {
        LogLevel.Info => ELogLevel.Log,
        LogLevel.Warning => ELogLevel.Warning,
        LogLevel.Error => ELogLevel.Error,
        LogLevel.Assert => ELogLevel.Assert,
        LogLevel.Exception => ELogLevel.Exception,
        _ => ELogLevel.None,
    };

    /// <summary>Returns the text in the first square brackets of a message.</summary>
    private static string TagOf(string text)
    {
        var start = text.IndexOf('[') + 1;
        var end = start == 0 ? -1 : text.IndexOf(']', start);
        return end < 0 ? "" : text[start..end];
    }

    private void OnLog(LogRecord record)
    {
        if (Environment.CurrentManagedThreadId != _mainThreadId)
        {
            Loop.Threads.Post(() => OnLog(record));
            return;
        }

        // Getters of custom properties may also write to the log.
        if (_hasException || _isRecording)
            return;

        var level = LevelOf(record.Level);
        _hasException = level == ELogLevel.Exception;
        if (!LogLevelMask.Has(level) || !MaySend())
            return;
        if (level == ELogLevel.Log && IsDenied(TagOf(record.Text)))
            return;

        _isRecording = true;
        if (_messagePool.Count >= MESSAGE_POOL_SIZE)
            _messagePool.Dequeue();
        _messagePool.Enqueue(ToJson(CreateMessage(record, level)));
        _isRecording = false;
    }

    /// <summary>Whether information messages with this tag are excluded. Those without a tag always are.</summary>
    private bool IsDenied(string tag) => tag.Length == 0 || _deniedTypes.Contains(tag);

    private LogMessage CreateMessage(LogRecord record, ELogLevel level)
    {
        var screen = Loop.Module<Screen>().Size;
        var resolution = FormattableString.Invariant($"{screen.X} x {screen.Y}");
        return new LogMessage(level.ToString(), record.Text, record.StackTrace, _sessionNumber, Source, _installationId,
            resolution);
    }

    private string ToJson(LogMessage message)
    {
        using var text = new StringWriter(CultureInfo.InvariantCulture);
        using var writer = new JsonTextWriter(text);
        writer.WriteStartObject();
        message.WriteTo(writer);
        foreach (var (name, getter) in _customParameters)
        {
            writer.WritePropertyName(name);
            writer.WriteValue(ValueOf(getter));
        }

        writer.WriteEndObject();
        return text.ToString();
    }

    private static string ValueOf(Func<string?> getter)
    {
        try
        {
            return getter() ?? "";
        }
        catch (Exception)
        {
            // A failing getter must not affect the code that writes to the log.
            return "";
        }
    }

    private async Task SendAll()
    {
        _isSending = true;
        while (!IsDestroyed && MaySend() && _messagePool.TryDequeue(out var record))
            await Loop.Module<Http>().Post(Host, record, TimeoutSeconds);
        _isSending = false;
    }
}
