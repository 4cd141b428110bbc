namespace Dao;

/// <summary>
/// Stores a value in a file that is never overwritten in place. The new content is first written completely to a temporary
/// file. Then the old file becomes the backup, and the temporary one replaces it. Even if the program crashes, one of the
/// two is complete.
/// </summary>
public abstract class AFileStorageAsyncDao<T> : IAsyncDao<T> where T : class
{
    public const string BACKUP_PREFIX = ".bak";
    public const string TEMP_PREFIX = ".tmp";

    private readonly Dictionary<string, string> _setAside = [];
    private Worker? _saveAsyncThread;

    protected AFileStorageAsyncDao(string filename)
    {
        var path = GameLoop.Current.Module<DataFolder>().Combine(filename);

        // If the file is a link, its target is saved, with the backup next to that.
        MainPath = File.Exists(path) && File.ResolveLinkTarget(path, returnFinalTarget: true) is { } real ? real.FullName : path;
        BackupPath = MainPath + BACKUP_PREFIX;
        TempPath = MainPath + TEMP_PREFIX;
    }

    public event Action? SaveCompleted;

    public bool HasFireSaveImmediateException => false;

    public string? SaveErrorMessage => SaveError?.Message;

    /// <summary>The exception that has ended the last background save. Null if it succeeded.</summary>
    public Exception? SaveError { get; private set; }

    public LoadLoss LoadLoss => LoadLoss.None;

    public bool IsSaveInProgress => _saveAsyncThread is not null;

    protected string MainPath { get; }

    protected string BackupPath { get; }

    protected string TempPath { get; }

    public virtual bool Exists() => File.Exists(BackupPath) || File.Exists(MainPath);

    public abstract T? Load();

    public bool SaveImmediate(T value)
    {
        if (IsSaveInProgress)
            return false;

        var bytes = ToBytes(value);
        foreach (var step in Steps(bytes))
            step();
        AfterSave(bytes);
        return true;
    }

    /// <summary>Saves on a background thread. The value must not change until the save has completed.</summary>
    public void Save(T value)
    {
        WaitForSave();
        var worker = new Worker();
        var loop = GameLoop.Current.Threads;
        _saveAsyncThread = worker;
        worker.Start(() =>
        {
            var bytes = ToBytes(value);
            foreach (var step in Steps(bytes))
            {
                if (!worker.Do(step))
                    break;
            }

            return bytes;
        }, () => loop.Post(() => Complete(worker)));
    }

    public void WaitForSave()
    {
        if (_saveAsyncThread is not { } worker)
            return;

        worker.Wait();
        Complete(worker);
    }

    public void Break()
    {
        _saveAsyncThread?.Break();
        _saveAsyncThread = null;
    }

    public virtual void Remove()
    {
        FileUtils.DeleteIfExists(TempPath);
        FileUtils.DeleteIfExists(MainPath);
        FileUtils.DeleteIfExists(BackupPath);
    }

    /// <summary>Keeps this file: the next save renames it with this suffix instead of replacing it.</summary>
    public void Keep(string path, string suffix) => _setAside[path] = suffix;

    /// <summary>Keeps the main file in the same way.</summary>
    public void Keep(string suffix) => Keep(MainPath, suffix);

    protected abstract byte[] ToBytes(T value);

    /// <summary>Called on the main thread after a save, with the new content of the file.</summary>
    protected virtual void AfterSave(byte[] bytes)
    {
    }

    protected virtual Action[] Steps(byte[] bytes) => [() => WriteTemp(bytes), Rotate, Publish];

    protected void WriteTemp(byte[] bytes) => SafeFile.WriteHere(TempPath, bytes);

    protected void Rotate()
    {
        foreach (var (path, suffix) in _setAside)
            SafeFile.SetAside(path, suffix);
        _setAside.Clear();
        if (File.Exists(MainPath))
            SafeFile.Replace(MainPath, BackupPath);
    }

    protected void Publish() => SafeFile.Replace(TempPath, MainPath);

    /// <summary>
    /// Ends a save. Called by the game loop and by <see cref="WaitForSave"/>, of which only the first has an effect.
    /// </summary>
    private void Complete(Worker worker)
    {
        if (_saveAsyncThread != worker)
            return;

        _saveAsyncThread = null;
        SaveError = worker.Error;
        if (worker.Written is { } bytes)
            AfterSave(bytes);
        Interlocked.Exchange(ref SaveCompleted, null)?.Invoke();
    }

    /// <summary>A running save. After <see cref="Break"/> has returned, none of its steps is running or will run.</summary>
    private sealed class Worker
    {
        private readonly Lock _gate = new();
        private Task? _work;
        private bool _isBroken;

        public byte[]? Written { get; private set; }

        public Exception? Error { get; private set; }

        public void Start(Func<byte[]> write, Action complete)
        {
            // PERF: starting a thread of its own would block until that is running.
            _work = Task.Run(() =>
            {
                try
                {
                    Written = write();
                }
                catch (Exception exception)
                {
                    Error = exception;
                }

                complete();
            });
        }

        public void Wait() => Background.WaitFor(_work!);

        public bool Do(Action step)
        {
            lock (_gate)
            {
                if (!_isBroken)
                    step();
                return !_isBroken;
            }
        }

        public void Break()
        {
            lock (_gate)
                _isBroken = true;
        }
    }
}
