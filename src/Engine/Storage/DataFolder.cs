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
    private string? _temporary;
    private FileStream? _guard;

    public string Path
    {
        get => _path ??= Choose();
        set => _path = value;
    }

    public string Combine(string name) => System.IO.Path.Combine(Path, name);

    /// <summary>Locks the folder, since two programs would overwrite each other's files in it.</summary>
    /// <returns>False if another program uses the folder. True if it can't be written, as nothing can be overwritten
    /// then.</returns>
    public bool TryTake()
    {
        var guard = Combine("running.lock");
        try
        {
            Directory.CreateDirectory(Path);
            _guard = new FileStream(guard, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (UnauthorizedAccessException)
        {
            return true;
        }
        catch (IOException)
        {
            return !File.Exists(guard) || IsFree(guard);
        }
    }

    protected override void OnClosed()
    {
        _guard?.Dispose();
        if (_temporary is not null && Directory.Exists(_temporary))
            Directory.Delete(_temporary, recursive: true);
    }

    /// <summary>
    /// A read-only disk refuses to open the file for writing, although no other program has locked it.
    /// </summary>
    private static bool IsFree(string guard)
    {
        try
        {
            File.OpenRead(guard).Dispose();
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    private string Choose()
    {
        if (Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } named)
            return named;
        if (Loop.Clock.IsVirtual)
            return _temporary = Directory.CreateTempSubdirectory("game-data-").FullName;

        // Not created yet: if the first save can't create it, the game can still be played.
        var users = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.DoNotVerify);
        return System.IO.Path.Combine(users, Assembly.GetEntryAssembly()?.GetName().Name ?? "Game");
    }
}
