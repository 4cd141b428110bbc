using System.Reflection;
using Engine.Loop;

namespace Engine.Storage;

/// <summary>
/// Where the program keeps what shall be there the next time: the platform's folder for the data of a user. A loop in
/// virtual time has a folder of its own that goes with it, so that no test and no play-through touches a player's game.
/// </summary>
public sealed class DataFolder : LoopModule
{
    /// <summary>Names another folder, for all programs of this engine.</summary>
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

    /// <summary>Two programs on one folder would write over each other's work, so each takes it for itself.</summary>
    /// <returns>Whether nobody else has it. Where nothing can be written nothing is lost either.</returns>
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
            return !File.Exists(guard);
        }
    }

    protected override void OnClosed()
    {
        _guard?.Dispose();
        if (_temporary is not null && Directory.Exists(_temporary))
            Directory.Delete(_temporary, recursive: true);
    }

    private string Choose()
    {
        if (Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } named)
            return named;
        if (Loop.Clock.IsVirtual)
            return _temporary = Directory.CreateTempSubdirectory("game-data-").FullName;
        // Made with the first save: where that fails, the game can still be played.
        var users = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.DoNotVerify);
        return System.IO.Path.Combine(users, Assembly.GetEntryAssembly()?.GetName().Name ?? "Game");
    }
}
