namespace Dao;

/// <summary>
/// Keeps a value in a file that is never overwritten in place: the new content is complete on the disk before the file
/// becomes the backup and the new one takes its name. Whenever the program dies, one of the two is whole.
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
        // Behind a link the real file is saved, with its backup beside it.
        MainPath = File.Exists(path) && File.ResolveLinkTarget(path, returnFinalTarget: true) is { } real ? real.FullName : path;
        BackupPath = MainPath + BACKUP_PREFIX;
        TempPath = MainPath + TEMP_PREFIX;
    }

    public event Action? SaveCompleted;

    public bool HasFireSaveImmediateException => false;

    public string? SaveFault => SaveError?.Message;

    /// <summary>What has ended the last save on a thread; null if it went well.</summary>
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

    /// <summary>Writes on a thread of its own. The value must stay as it is until the save has completed.</summary>
    public void Save(T value)
    {
        Finish();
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

    public void Finish()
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

    /// <summary>The next save renames this file with the word at its end, where it would have replaced it.</summary>
    public void Keep(string path, string word) => _setAside[path] = word;

    protected abstract byte[] ToBytes(T value);

    /// <summary>On the main thread, with what stands in the file now.</summary>
    protected virtual void AfterSave(byte[] bytes)
    {
    }

    protected virtual Action[] Steps(byte[] bytes) => [() => WriteTemp(bytes), Rotate, Publish];

    protected void WriteTemp(byte[] bytes) => SafeFile.WriteHere(TempPath, bytes);

    protected void Rotate()
    {
        foreach (var (path, word) in _setAside)
            SafeFile.SetAside(path, word);
        _setAside.Clear();
        if (File.Exists(MainPath))
            SafeFile.Replace(MainPath, BackupPath);
    }

    protected void Publish() => SafeFile.Replace(TempPath, MainPath);

    /// <summary>Once for each save, whoever comes first: the loop, or somebody who has waited.</summary>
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

    /// <summary>A running save. Once broken it does no further step, and no step runs when Break has returned.</summary>
    private sealed class Worker
    {
        private readonly Lock _gate = new();
        private Task? _work;
        private bool _isBroken;

        public byte[]? Written { get; private set; }

        public Exception? Error { get; private set; }

        public void Start(Func<byte[]> write, Action complete)
        {
            // PERF: to start a thread is to wait until it runs.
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

        public void Wait() => Background.Finish(_work!);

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
