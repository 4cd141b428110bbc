
/*
 * Gives derived tests a game that can be closed and started again on the same saved data. The
 * folder is created before the constructor starts the first player, and deleted after the last one
 * is disposed.
 */
namespace Content.Tests.Play;

/// <summary>Closes the game and starts it again.</summary>
public abstract class StartingAgainTest : IDisposable
{
    protected StartingAgainTest() => Player = Start(Folder);

    protected HomePlayer Player { get; set; }

    /// <summary>Contains the saved game.</summary>
    protected string Folder { get; } = Directory.CreateTempSubdirectory("holm-").FullName;

    public void Dispose()
    {
        Player.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    protected static HomePlayer Start(string folder) => new(NewLoop(folder));

    protected static GameLoop NewLoop(string folder)
    {
        // Every start has the same date, so no time passes while the game is closed.
        var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        loop.Module<DataFolder>().Path = folder;
        return loop;
    }

    protected void StartAgain()
    {
        // The old game is closed first, so that two games don't use the folder at once.
        Player.Dispose();
        Player = Start(Folder);
    }
}
