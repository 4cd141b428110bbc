using System.Reflection;
using Engine.Loop;

namespace Engine.Storage;

/// <summary>
/// The folder for saved games and settings, which by default is in the user's data folder. In virtual time it is a
/// temporary folder that is deleted at the end, so that tests and simulated players never change a real saved game.
/// </summary>
public sealed class DataFolder : LoopModule
{
    /// <summary>Environment variable with the path of another folder.</summary>
    public const string Variable = "GAME_DATA_FOLDER";

    private string? _path;
    private string? _temporaryPath;
    private FileStream? _lockFile;

    public string Path
    {
        get => _path ??= ChoosePath();
        set => _path = value;
    }

    public string Combine(string name) => System.IO.Path.Combine(Path, name);

    /// <summary>Locks the folder, since two programs would overwrite each other's files in it.</summary>
    /// <returns>
    /// False if another program uses the folder. True if it can't be written, as nothing can be overwritten then.
    /// </returns>
    public bool TryLock()
    {
        var lockPath = Combine("running.lock");
        try
        {
            Directory.CreateDirectory(Path);
            _lockFile = new FileStream(lockPath, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (UnauthorizedAccessException)
        {
            return true;
        }
        catch (IOException)
        {
            return !File.Exists(lockPath) || IsFree(lockPath);
        }
    }

    protected override void OnClosed()
    {
        _lockFile?.Dispose();
        if (_temporaryPath is not null && Directory.Exists(_temporaryPath))
            Directory.Delete(_temporaryPath, recursive: true);
    }

    /// <summary>
    /// Whether no other program has locked the file. A read-only disk refuses to open it for writing all the same.
    /// </summary>
    private static bool IsFree(string lockPath)
    {
        try
        {
            File.OpenRead(lockPath).Dispose();
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    private string ChoosePath()
    {
        if (Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } customPath)
            return customPath;

        if (Loop.Clock.IsVirtual)
        {
            _temporaryPath = Directory.CreateTempSubdirectory("game-data-").FullName;
            return _temporaryPath;
        }

        // The folder isn't created yet: if the first save can't create it, the game can still be played.
        var userFolder = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.DoNotVerify);
        return System.IO.Path.Combine(userFolder, Assembly.GetEntryAssembly()?.GetName().Name ?? "Game");
    }
}
