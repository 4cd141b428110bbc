/*
 * Plays bundled saves through the developer console, as someone would who picks them from its
 * menu. The fact first stores each save under a debug name, then runs the Test coroutine, which
 * goes up through the levels, presses one save after another and checks that the game can go on.
 * The list _loaded ties the steps together: PressOnSave adds a caption, CheckGame reads the last
 * one, and the final count is compared with the number of bundled saves. The debug menu has to be
 * opened again after each load, before the next press.
 */
using System.Collections;
using Dao;
using Game.Missions;
using Game.Online;
using Game.Saves;
using Game.UiViews.Console;

namespace Content.Tests.Play;

/// <summary>Loads saved games of all levels through the developer console.</summary>
public sealed class LoadSavesTest : UiTest, IDisposable
{
    private const int FROM_LEVEL = 1;
    private const int LastLevel = 998;

    private readonly HomePlayer _player = new(isDebug: true);
    private readonly List<string> _loaded = [];

    /// <summary>
    /// Looked up afresh at each use, so waiting on it notices entries that arrive late. Entries
    /// whose caption yields no level above 0 are other console items and drop out. The console must
    /// be open.
    /// </summary>
    private IEnumerable<ConsoleEntry> Saves => _player.Screen<UiDebugConsoleView>()!.Entries.GetItems()
        .Select(static item => item.Entry!).Where(static entry => new SaveInfo(entry.Caption).Level > 0);

    public void Dispose() => _player.Dispose();

    [Fact]
    public void All_bundled_saved_games_can_be_continued()
    {
        foreach (var name in BundledSaves.Names)
        {
            var file = VersionedBytes.ConvertFromBytes(BundledSaves.Read(name))!;
            var savedGame = _player.GetService<IGameDataByteDataConverter>().FromBytes(file.Data)!;
            // Level 7 and a name that ends in 012 give "Lvl7 Mission012".
            _player.RunInFrame(() => _player.GetService<IFirebaseDataController>()
                .SaveDebug($"Lvl{savedGame.PlayerLevel} Mission{name[^3..]}", savedGame, response: null));
        }

        _player.Run(Test());
        Assert.Equal(BundledSaves.Names.Count(), _loaded.Count);
    }

    private IEnumerable Test()
    {
        yield return OpenDebugSavesMenu();
        for (var level = FROM_LEVEL; level <= LastLevel; level++)
        {
            // Several saves can share a level, so the level is repeated until PressOnSave finds
            // none left.
            while (PressOnSave(level))
            {
                yield return WaitLoad();
                CheckGame(_loaded[^1]);
                yield return OpenDebugSavesMenu();
            }
        }
    }

    private IEnumerable OpenDebugSavesMenu()
    {
        _player.RunInFrame(_player.GetService<UiDebugConsoleViewPresenter>().Switch);
        yield return Press("Saves");
        yield return Press("Search copies");
        yield return WaitUntil(() => Saves.Any(), 10);
    }

    /// <returns>False if all saved games of this level have been loaded.</returns>
    private bool PressOnSave(int level)
    {
        if (Saves.FirstOrDefault(save => new SaveInfo(save.Caption).Level == level && !_loaded.Contains(save.Caption))
            is not { } save)
        {
            return false;
        }

        // Noted before the press, so that the search skips this caption next time and CheckGame
        // finds it as the last entry.
        _loaded.Add(save.Caption);
        _player.RunInFrame(() => save.Press(""));
        return true;
    }

    private void CheckGame(string name)
    {
        // Missions that are already fulfilled complete themselves, and missions that were added since then come first.
        var mission = new SaveInfo(name).Mission;
        // For mission 12 the indices 11 to 14 pass.
        Assert.InRange(_player.GetService<IMissionsController>().GetCurrentMissionIndex(), mission - 1, mission + 2);

        // If that brings a new level, its message comes first.
        _player.CloseMessagesFor(10);
        // Taken only after the messages are closed, so that the distance below measures this walk
        // alone.
        var position = _player.Hero.Transform.Position;
        _player.WalkTo(_player.PositionOf("Journey zone"), atMost: 5);
        Assert.True(_player.DistanceTo(position) > 3, $"{name}: the hero can't walk");
    }
}
