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

    private readonly Dictionary<string, string> _suffixByKeptPath = [];
    private Worker? _runningSave;

    protected AFileStorageAsyncDao(string filename)
    {
        var path = GameLoop.Current.Module<DataFolder>().Combine(filename);

        // If the file is a link, its target is saved, with the backup next to that.
        var linkTarget = File.Exists(path) ? File.ResolveLinkTarget(path, returnFinalTarget: true) : null;
        MainPath = linkTarget?.FullName ?? path;
        BackupPath = MainPath + BACKUP_PREFIX;
        TempPath = MainPath + TEMP_PREFIX;
    }

    public event Action? SaveCompleted;

    public bool HasFireSaveImmediateException => false;

    public string? SaveErrorMessage => SaveError?.Message;

    /// <summary>The exception that has ended the last background save. Null if it succeeded.</summary>
    public Exception? SaveError { get; private set; }

    public LoadLoss LoadLoss => LoadLoss.None;

    public bool IsSaveInProgress => _runningSave is not null;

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
        foreach (var step in GetSaveSteps(bytes))
            step();
        AfterSave(bytes);
        return true;
    }

    /// <summary>Saves on a background thread. The value must not change until the save has completed.</summary>
    public void Save(T value)
    {
        WaitForSave();
        var worker = new Worker();
        _runningSave = worker;

        var mainThread = GameLoop.Current.Threads;
        worker.Start(() => Write(value, worker), () => mainThread.Post(() => Complete(worker)));
    }

    public void WaitForSave()
    {
        if (_runningSave is not { } worker)
            return;

        worker.Wait();
        Complete(worker);
    }

    public void Break()
    {
        _runningSave?.Break();
        _runningSave = null;
    }

    public virtual void Remove()
    {
        FileUtils.DeleteIfExists(TempPath);
        FileUtils.DeleteIfExists(MainPath);
        FileUtils.DeleteIfExists(BackupPath);
    }

    /// <summary>Keeps this file: the next save renames it with this suffix instead of replacing it.</summary>
    public void Keep(string path, string suffix) => _suffixByKeptPath[path] = suffix;

    /// <summary>Keeps the main file: the next save renames it with this suffix instead of replacing it.</summary>
    public void Keep(string suffix) => Keep(MainPath, suffix);

    protected abstract byte[] ToBytes(T value);

    /// <summary>Called on the main thread after a save, with the new content of the file.</summary>
    protected virtual void AfterSave(byte[] bytes)
    {
    }

    /// <summary>Returns the steps of a save in their order. They can run on another thread.</summary>
    protected virtual Action[] GetSaveSteps(byte[] bytes) => [() => WriteTemp(bytes), Rotate, Publish];

    protected void WriteTemp(byte[] bytes) => SafeFile.WriteInPlace(TempPath, bytes);

    protected void Rotate()
    {
        foreach (var (path, suffix) in _suffixByKeptPath)
            SafeFile.SetAside(path, suffix);
        _suffixByKeptPath.Clear();
        if (File.Exists(MainPath))
            SafeFile.Replace(MainPath, BackupPath);
    }

    protected void Publish() => SafeFile.Replace(TempPath, MainPath);

    /// <summary>Writes the value on the worker's thread, until the save is cancelled.</summary>
    private byte[] Write(T value, Worker worker)
    {
        var bytes = ToBytes(value);
        foreach (var step in GetSaveSteps(bytes))
        {
            if (!worker.TryRun(step))
                break;
        }

        return bytes;
    }

    /// <summary>
    /// Ends a save. Called by the game loop and by <see cref="WaitForSave"/>, of which only the first has an effect.
    /// </summary>
    private void Complete(Worker worker)
    {
        if (_runningSave != worker)
            return;

        _runningSave = null;
        SaveError = worker.Error;
        if (worker.Written is { } bytes)
            AfterSave(bytes);
        Interlocked.Exchange(ref SaveCompleted, null)?.Invoke();
    }

    /// <summary>A running save. After <see cref="Break"/> has returned, none of its steps is running or will run.</summary>
    private sealed class Worker
    {
        private readonly Lock _lock = new();
        private Task? _task;
        private bool _isBroken;

        public byte[]? Written { get; private set; }

        public Exception? Error { get; private set; }

        public void Start(Func<byte[]> write, Action complete)
        {
            // PERF: starting a thread of its own would block until that is running.
            _task = Task.Run(() =>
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

        public void Wait() => Background.WaitFor(_task!);

        /// <summary>Runs a step, unless the save was cancelled.</summary>
        public bool TryRun(Action step)
        {
            lock (_lock)
            {
                if (!_isBroken)
                    step();
                return !_isBroken;
            }
        }

        public void Break()
        {
            lock (_lock)
                _isBroken = true;
        }
    }
}
