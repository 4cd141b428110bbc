using AppVersion;
using R3;

namespace Dao;

/// <summary>
/// Stores an object in a file, together with the version of the application. Data from older versions is migrated. Errors
/// are logged instead of thrown, and a save that can't be read is never overwritten.
/// </summary>
public abstract class AVersionedAsyncDao<TState>(string fileName, IByteConverter<TState> byteConverter,
    IDaoMigration daoMigration, IAppVersionService appVersionService) : IAsyncDao<TState> where TState : class
{
    private readonly VersionedBytesStorageAsyncDao _objectBytesStorage = new(fileName);
    private IDisposable _saveDisposable = Disposable.Empty;

    public event Action? SaveCompleted;

    public bool HasFireSaveImmediateException { get; private set; }

    public string? SaveErrorMessage { get; private set; }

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
            var isSaved = _objectBytesStorage.SaveImmediate(AddVersion(bytes));
            SaveErrorMessage = null;
            return isSaved;
        }
        catch (Exception exception)
        {
            RecordError(exception, size);
            return false;
        }
    }

    /// <summary>
    /// Converts the state to bytes immediately, so that it can change afterwards, and writes them on another thread.
    /// </summary>
    public void Save(TState state)
    {
        if (IsSaveInProgress)
            return;

        IsSaveInProgress = true;
        try
        {
            _saveDisposable = byteConverter.ToBytes(state).Take(1).Subscribe(Write, OnSaveError, OnConverted);
        }
        catch (Exception exception)
        {
            OnSaveError(exception);
        }
    }

    public void WaitForSave() => _objectBytesStorage.WaitForSave();

    public void Break()
    {
        _saveDisposable.Dispose();
        _objectBytesStorage.Break();
        IsSaveInProgress = false;
    }

    public TState? Load()
    {
        WaitForSave();
        LoadLoss = LoadLoss.None;
        var copies = _objectBytesStorage.LoadCopies();
        var loadedState = LoadUndamaged(copies) ?? LoadParts(copies);
        if (loadedState is null)
        {
            if (!copies.Any(static copy => File.Exists(copy.Path)))
                return null;

            LoadLoss = LoadLoss.All;
            Log.Error(Exists()
                ? $"[{Name}] Load Cannot load file because local data is corrupted."
                : $"[{Name}] Load Cannot load saved data from file, file does not exists.");
            return null;
        }

        // A save from a newer version is kept, since this version would lose all data that it doesn't know.
        if (loadedState.Version > appVersionService.Version)
            _objectBytesStorage.Keep(loadedState.Copy.Path, $"v{loadedState.Version}");
        if (loadedState.IsMigrated)
            SaveImmediate(loadedState.State);
        return loadedState.State;
    }

    public void Remove()
    {
        WaitForSave();
        _objectBytesStorage.Remove();
    }

    /// <summary>Keeps the saved file: the next save renames it with this suffix instead of replacing it.</summary>
    public void Keep(string suffix)
    {
        WaitForSave();
        _objectBytesStorage.Keep(suffix);
    }

    public void DamageLocalSave()
    {
        WaitForSave();
        _objectBytesStorage.DamageLocalSave();
    }

    /// <summary>Whether the first state is newer. By default, copies are used in the order in which they are stored.</summary>
    protected virtual bool IsNewer(TState one, TState other) => false;

    /// <summary>
    /// Returns the main file if it is undamaged, even if a copy is newer, since the player may have restored an old file on
    /// purpose. Otherwise, returns the newest copy. The next save keeps all copies that are damaged, newer than the loaded one or
    /// still missing.
    /// </summary>
    private LoadedState? LoadUndamaged(SavedCopy[] copies)
    {
        LoadedState? loadedState = null;
        foreach (var copy in copies)
        {
            var candidate = TryLoadState(copy);
            if (candidate is null)
            {
                // A file that is missing now may be put there before the next save.
                _objectBytesStorage.Keep(copy.Path, File.Exists(copy.Path) ? "damaged" : "newer");
                continue;
            }

            var isNewer = loadedState is not null && IsNewer(candidate.State, loadedState.State);
            if (loadedState is null || (isNewer && loadedState.Copy != copies[0]))
                loadedState = candidate;
            else if (isNewer)
                _objectBytesStorage.Keep(copy.Path, "newer");
        }

        return loadedState;
    }

    /// <summary>Loads the valid parts of a damaged copy, which is better than losing the whole game.</summary>
    private LoadedState? LoadParts(SavedCopy[] copies)
    {
        var loadedState = copies.Select(copy => TryLoadState(copy, skipsFaults: true))
            .FirstOrDefault(static candidate => candidate is not null);
        if (loadedState is not null)
        {
            LoadLoss = LoadLoss.Parts;
            Log.Warning($"[{Name}] Load: parts of the saved data are invalid and have been skipped.");
        }

        return loadedState;
    }

    private LoadedState? TryLoadState(SavedCopy copy, bool skipsFaults = false)
    {
        if (copy.Save is not { } save)
            return null;

        try
        {
            var bytes = save.Data;
            if (!JsonChecksum.RemoveAndVerify(ref bytes) && !skipsFaults)
                return null;

            var isMigrated = daoMigration.Migrate(save.Version, ref bytes);
            return byteConverter.FromBytes(bytes, skipsFaults) is { } state
                ? new LoadedState(copy, save.Version, state, isMigrated)
                : null;
        }
        catch (Exception exception)
        {
            Log.Error($"[{Name}] error daoMigration Migrate e : {exception}");
            return null;
        }
    }

    /// <summary>Called after <see cref="Write"/> or, if there was nothing to write, instead of it.</summary>
    private void OnConverted(Result result)
    {
        if (result.Exception is { } exception)
            OnSaveError(exception);
        else if (!_objectBytesStorage.IsSaveInProgress)
            OnSaveComplete();
    }

    private VersionedBytes AddVersion(byte[] bytes) => new(appVersionService.Version, JsonChecksum.Add(bytes));

    private void Write(byte[] bytes)
    {
        // Each handler is only called once, so every save adds its own.
        _objectBytesStorage.SaveCompleted += () =>
        {
            SaveErrorMessage = null;
            if (_objectBytesStorage.SaveError is { } exception)
                RecordError(exception, bytes.Length);
            OnSaveComplete();
        };
        _objectBytesStorage.Save(AddVersion(bytes));
    }

    private void RecordError(Exception exception, int size)
    {
        SaveErrorMessage = exception.Message;
        if (exception is not (IOException or UnauthorizedAccessException))
        {
            Log.Error($"[{Name}] {exception}");
            return;
        }

        // Only the first error is logged, since a full disk causes one at every save.
        if (!HasFireSaveImmediateException)
            Log.Error($"[{Name}] Save f: {fileName} s: {size}B complete with {exception}");
        HasFireSaveImmediateException = true;
    }

    private void OnSaveError(Exception exception)
    {
        Log.Error($"[{Name}] {exception} \r\n {exception.StackTrace} \r\n");
        SaveErrorMessage = exception.Message;
        OnSaveComplete();
    }

    private void OnSaveComplete()
    {
        if (!IsSaveInProgress)
            return;

        IsSaveInProgress = false;
        Interlocked.Exchange(ref SaveCompleted, null)?.Invoke();
    }

    private sealed record LoadedState(SavedCopy Copy, Version Version, TState State, bool IsMigrated);
}
