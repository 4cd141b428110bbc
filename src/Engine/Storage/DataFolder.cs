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

    public string Path
    {
        get => _path ??= Choose();
        set => _path = value;
    }

    public string Combine(string name) => System.IO.Path.Combine(Path, name);

    protected override void OnClosed()
    {
        if (_temporary is not null && Directory.Exists(_temporary))
            Directory.Delete(_temporary, recursive: true);
    }

    private string Choose()
    {
        if (Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } named)
            return named;
        if (Loop.Clock.IsVirtual)
            return _temporary = Directory.CreateTempSubdirectory("game-data-").FullName;
        var users = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.Create);
        return System.IO.Path.Combine(users, Assembly.GetEntryAssembly()?.GetName().Name ?? "Game");
    }
}
