using System.Text;
using Engine.Logging;
using Engine.Loop;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine.Storage;

/// <summary>
/// Stores small values such as settings, counters and the last open tab. They are all in one file, which is written on
/// another thread after each change. Long texts have files of their own, so that writing the others stays fast.
/// </summary>
public sealed class Preferences : LoopModule
{
    private const string FileName = "preferences.json";
    private const int MinLongTextLength = 4096;
    private const double SecondsBetweenDelayedWrites = 30;

    private DataFolder _folder = null!;
    private SortedDictionary<string, JValue>? _values;
    private Task _writing = Task.CompletedTask;
    private volatile bool _isChanged;
    private bool _mayWrite = true;
    private bool _hasFailed;
    private double _nextWriteTime;

    private SortedDictionary<string, JValue> Values => _values ??= Load();

    private string FilePath => _folder.Combine(FileName);

    public bool Has(string key) => Find(key) is not null;

    public int GetInt(string key, int defaultValue = 0) =>
        Values.GetValueOrDefault(key) is { Value: long and >= int.MinValue and <= int.MaxValue } value
            ? (int)value
            : defaultValue;

    public float GetFloat(string key, float defaultValue = 0) =>
        Values.GetValueOrDefault(key) is { Type: JTokenType.Float or JTokenType.Integer } value
            ? (float)value
            : defaultValue;

    public string GetString(string key, string defaultValue = "")
    {
        if (Find(key) is not { } value)
            return defaultValue;
        if (value.Type == JTokenType.String)
            return (string)value!;

        var longText = value.Type == JTokenType.Null ? ReadLongText(key) : null;
        return longText ?? defaultValue;
    }

    /// <param name="changesOften">Only writes the value from time to time and at the end.</param>
    public void Set(string key, int value, bool changesOften = false) => Set(key, new JValue(value), changesOften);

    /// <inheritdoc cref="Set(string,int,bool)"/>
    public void Set(string key, float value, bool changesOften = false) => Set(key, new JValue(value), changesOften);

    /// <inheritdoc cref="Set(string,int,bool)"/>
    public void Set(string key, string value, bool changesOften = false)
    {
        if (value.Length < MinLongTextLength)
        {
            Set(key, new JValue(value), changesOften);
            return;
        }

        WriteLongText(key, value);
        RegisterLongText(key);
    }

    /// <summary>
    /// Writes a long text to its file. Can be called on any thread; afterwards, call <see cref="RegisterLongText"/> on
    /// the main thread.
    /// </summary>
    /// <remarks>
    /// Doesn't wait for the disk: the longest text is a copy of the saved game, whose own file is already there.
    /// </remarks>
    public void WriteLongText(string key, string value) =>
        Try(() => SafeFile.Write(PathOf(key), Encoding.UTF8.GetBytes(value), toDisk: false));

    /// <summary>Makes the text from <see cref="WriteLongText"/> the value of this key.</summary>
    public void RegisterLongText(string key)
    {
        // A null in the small file means that the value is in a file of its own. This only changes the first time.
        if (Values.GetValueOrDefault(key) is not { Type: JTokenType.Null } && File.Exists(PathOf(key)))
            Set(key, JValue.CreateNull(), changesOften: false);
    }

    /// <summary>Returns the path of the file for a long text.</summary>
    public string PathOf(string key) => _folder.Combine($"preferences.{Uri.EscapeDataString(key)}");

    /// <summary>Writes all changes before it returns. If this fails, it is logged and tried again later.</summary>
    public void Flush()
    {
        Background.WaitFor(_writing);
        Write();
        Background.WaitFor(_writing);
    }

    protected override void OnAttached()
    {
        _folder = Loop.Module<DataFolder>();
        Loop.Quitting += Flush;
        Loop.PauseChanged += _ => Flush();
        Loop.On(LoopPhase.EndOfFrame, () =>
        {
            if (_writing.IsCompleted && Loop.Clock.UnscaledTime >= _nextWriteTime)
                Write();
        });
    }

    protected override void OnClosed() => Flush();

    private void Write()
    {
        if (!_isChanged || !_mayWrite)
            return;

        _isChanged = false;
        _nextWriteTime = Loop.Clock.UnscaledTime + SecondsBetweenDelayedWrites;
        var text = JsonConvert.SerializeObject(Values, Formatting.Indented);
        _writing = Task.Run(() =>
        {
            var isWritten = Try(() => SafeFile.Write(FilePath, Encoding.UTF8.GetBytes(text)));
            if (!isWritten)
                _isChanged = true;
        });
    }

    private void Set(string key, JValue value, bool changesOften)
    {
        var previous = Find(key);
        Values[key] = value;
        _isChanged = true;
        if (!changesOften)
            _nextWriteTime = 0;

        // A long text that is replaced by a short value leaves a file behind.
        var hadFile = previous is { Type: JTokenType.Null };
        if (!hadFile || value.Type == JTokenType.Null)
            return;

        Flush();
        Try(() => File.Delete(PathOf(key)));
    }

    /// <summary>
    /// Returns the value, or a JSON null for a long text. Also finds a long text if the small file with its entry was
    /// lost.
    /// </summary>
    private JValue? Find(string key) =>
        Values.GetValueOrDefault(key) ?? (File.Exists(PathOf(key)) ? JValue.CreateNull() : null);

    private string? ReadLongText(string key)
    {
        string? text = null;
        Try(() => text = File.Exists(PathOf(key)) ? File.ReadAllText(PathOf(key)) : null);
        return text;
    }

    private SortedDictionary<string, JValue> Load()
    {
        var values = new SortedDictionary<string, JValue>(StringComparer.Ordinal);
        if (!File.Exists(FilePath))
            return values;

        try
        {
            using var reader = new JsonTextReader(new StreamReader(FilePath));
            reader.DateParseHandling = DateParseHandling.None;
            foreach (var (key, value) in JObject.Load(reader))
                values[key] = (JValue)value!;
            return values;
        }
        catch (Exception exception)
        {
            values.Clear();

            // If the damaged file can't be renamed, it isn't overwritten, and new values are lost at the end.
            string? movedPath = null;
            _mayWrite = Try(() => movedPath = SafeFile.SetAside(FilePath));
            Log.Error($"{FilePath} can't be read and is kept as {movedPath ?? "it is"}; "
                + $"all settings are reset: {exception.Message}");
            return values;
        }
    }

    /// <returns>False if the work has failed.</returns>
    private bool Try(Action fileWork)
    {
        try
        {
            fileWork();
            _hasFailed = false;
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Only logs the first error, since a full disk causes one at every attempt.
            if (!_hasFailed)
                Log.Error(exception.Message);
            _hasFailed = true;
            return false;
        }
    }
}
