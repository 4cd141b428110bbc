using AppVersion;
using R3;

namespace Dao;

/// <summary>
/// Keeps an object in a file: converts it, stamps it with the version of the application, and brings what an older
/// version wrote up to date. It never throws into the game, and never writes over a save that it could not read.
/// </summary>
public abstract class AVersionedAsyncDao<TState>(string fileName, IByteConverter<TState> byteConverter,
    IDaoMigration daoMigration, IAppVersionService appVersionService) : IAsyncDao<TState> where TState : class
{
    private readonly VersionedBytesStorageAsyncDao _objectBytesStorage = new(fileName);
    private IDisposable _saveDisposable = Disposable.Empty;

    public event Action? SaveCompleted;

    public bool HasFireSaveImmediateException { get; private set; }

    public string? SaveFault { get; private set; }

    public LoadLoss LoadLoss { get; private set; }

    public bool IsSaveInProgress { get; private set; }

    private string Name => GetType().Name;

    public bool Exists() => _objectBytesStorage.Exists();

    public bool SaveImmediate(TState state)
    {
        if (IsSaveInProgress)
            return false;
        var size = 0;
        try
        {
            var bytes = byteConverter.ToBytesImmediate(state);
            size = bytes.Length;
            var isSaved = _objectBytesStorage.SaveImmediate(Stamp(bytes));
            SaveFault = null;
            return isSaved;
        }
        catch (Exception exception)
        {
            NoteFault(exception, size);
            return false;
        }
    }

    /// <summary>Makes the bytes at once, so that the state may change, and writes them on another thread.</summary>
    public void Save(TState state)
    {
        if (IsSaveInProgress)
            return;
        IsSaveInProgress = true;
        try
        {
            _saveDisposable = byteConverter.ToBytes(state).Take(1).Subscribe(Write, OnSaveError, result =>
            {
                if (result.Exception is { } exception)
                    OnSaveError(exception);
                else if (!_objectBytesStorage.IsSaveInProgress)
                    OnSaveComplete();
            });
        }
        catch (Exception exception)
        {
            OnSaveError(exception);
        }
    }

    public void Finish() => _objectBytesStorage.Finish();

    public void Break()
    {
        _saveDisposable.Dispose();
        _objectBytesStorage.Break();
        IsSaveInProgress = false;
    }

    public TState? Load()
    {
        Finish();
        LoadLoss = LoadLoss.None;
        if (!Exists())
            return null;
        var main = _objectBytesStorage.LoadMainFile();
        if (TryLoadState(main, out var state))
        {
            // What an older version doesn't know would be gone with its first save.
            if (main!.Version > appVersionService.Version)
                _objectBytesStorage.KeepMainFile($"v{main.Version}");
            return state;
        }

        _objectBytesStorage.KeepMainFile("damaged");
        // With an unreadable header the backup is asked first, else the preferences: theirs is the newer save.
        var copies = main is null
            ? (Func<VersionedBytes?>[])[_objectBytesStorage.LoadBackupFile, _objectBytesStorage.LoadBackup]
            : [_objectBytesStorage.LoadBackup, _objectBytesStorage.LoadBackupFile];
        foreach (var copy in copies)
        {
            if (TryLoadState(copy(), out state))
                return state;
        }

        _objectBytesStorage.KeepBackupFile("damaged");
        // Better a game that lacks a few things than none.
        foreach (var copy in copies.Prepend(() => main))
        {
            if (!TryLoadState(copy(), out state, skipsFaults: true))
                continue;
            LoadLoss = LoadLoss.Parts;
            Log.Warning($"[{Name}] Load: some of the saved data makes no sense and is left out.");
            return state;
        }

        LoadLoss = LoadLoss.All;
        Log.Error(Exists()
            ? $"[{Name}] Load Cannot load file because local data is corrupted."
            : $"[{Name}] Load Cannot load saved data from file, file does not exists.");
        return null;
    }

    public void Remove()
    {
        Finish();
        _objectBytesStorage.Remove();
    }

    public void DamageLocalSave()
    {
        Finish();
        _objectBytesStorage.DamageLocalSave();
    }

    private bool TryLoadState(VersionedBytes? record, out TState? state, bool skipsFaults = false)
    {
        state = null;
        if (record is null)
            return false;
        try
        {
            var bytes = record.Data;
            if (!JsonSum.Take(ref bytes) && !skipsFaults)
                return false;
            var isMigrated = daoMigration.Migrate(record.Version, ref bytes);
            state = byteConverter.FromBytes(bytes, skipsFaults);
            // Only what can be read replaces the old form on the disk.
            if (isMigrated && state is not null)
                _objectBytesStorage.SaveImmediate(Stamp(bytes));
        }
        catch (Exception exception)
        {
            Log.Error($"[{Name}] error daoMigration Migrate e : {exception}");
        }

        return state is not null;
    }

    private VersionedBytes Stamp(byte[] bytes) => new(appVersionService.Version, JsonSum.Add(bytes));

    private void Write(byte[] bytes)
    {
        _objectBytesStorage.SaveCompleted += () =>
        {
            SaveFault = null;
            if (_objectBytesStorage.SaveError is { } exception)
                NoteFault(exception, bytes.Length);
            OnSaveComplete();
        };
        _objectBytesStorage.Save(Stamp(bytes));
    }

    private void NoteFault(Exception exception, int size)
    {
        SaveFault = exception.Message;
        if (exception is not (IOException or UnauthorizedAccessException))
        {
            Log.Error($"[{Name}] {exception}");
            return;
        }

        // A disk that is full stays full: the first message is enough.
        if (!HasFireSaveImmediateException)
            Log.Error($"[{Name}] Save f: {fileName} s: {size}B complete with {exception}");
        HasFireSaveImmediateException = true;
    }

    private void OnSaveError(Exception exception)
    {
        Log.Error($"[{Name}] {exception} \r\n {exception.StackTrace} \r\n");
        SaveFault = exception.Message;
        OnSaveComplete();
    }

    private void OnSaveComplete()
    {
        if (!IsSaveInProgress)
            return;
        IsSaveInProgress = false;
        Interlocked.Exchange(ref SaveCompleted, null)?.Invoke();
    }
}
