/*
 * Checks when the game is written to disk and to the cloud, what survives a failed or interrupted
 * write, and how a stored game is read, adapted and handed out at the next start. Most tests start
 * a SavedGame, change the launch count, let virtual time pass and compare OnDisk with the expected
 * count. Those about old saves put files into the folder before the start instead, since that is
 * when they are read.
 */
using System.Text;
using Dao;
using Game.Missions;
using Game.Saves;
using R3;

namespace Game.Tests.Saves;

public sealed class GameDataControllerTests
{
    /// <summary>Version 0.12.5 in Base64, as in the version file of old saved games.</summary>
    private const string OldVersion = "MC4xMi41";

    [Fact]
    public void Many_changes_become_one_save_five_seconds_after_the_first()
    {
        using var game = new SavedGame().Start();
        game.SaveLaunchCount(1);
        game.Play(2);
        game.SaveLaunchCount(2);
        // 4.9 seconds have passed since the first change. The second change must replace the value
        // but not restart the delay, or the file would still be missing at 5.1 seconds.
        game.Play(2.9);
        Assert.False(File.Exists(game.MainFile));

        game.Play(0.2);
        Assert.Equal(2, game.OnDisk?.LaunchCount);
        Assert.Equal(game.Loop.Clock.UtcNow, game.OnDisk!.UtcTime, TimeSpan.FromSeconds(0.2));
        // The first save has no earlier file that could become the backup.
        Assert.False(File.Exists(game.MainFile + ".bak"));
    }

    [Fact]
    public void A_pause_and_quitting_keep_what_has_changed_and_nothing_is_written_after_them()
    {
        using var game = new SavedGame().Start();
        game.SaveLaunchCount(1);
        // A pause writes at once, without the five seconds.
        game.Pause(true);
        Assert.Equal(1, game.OnDisk?.LaunchCount);

        game.SaveLaunchCount(2);
        // Time passes while the game is still paused, so the new change has to wait for the quit.
        game.Play(60);
        Assert.Equal(1, game.OnDisk?.LaunchCount);

        game.Quit();
        Assert.Equal(2, game.OnDisk?.LaunchCount);

        game.SaveLaunchCount(3);
        game.Play(60);
        Assert.Equal(2, game.OnDisk?.LaunchCount);
    }

    [Fact]
    public void What_a_pause_could_not_write_is_written_when_the_player_is_back()
    {
        using var game = new SavedGame().Start();
        // A save first goes to the .tmp file, so a folder of that name makes writing fail.
        var obstacle = Directory.CreateDirectory(game.MainFile + ".tmp");
        Log.ToConsole = false;
        game.SaveLaunchCount(1);
        game.Pause(true);

        obstacle.Delete();
        game.Pause(false);
        // Nothing changes after the pause, so this save can only come from the change that could
        // not be written. Six seconds are enough for the usual delay.
        game.Play(6);

        Assert.Equal(1, game.OnDisk?.LaunchCount);
    }

    [Fact]
    public void Leaving_a_level_keeps_what_has_changed()
    {
        using var game = new SavedGame().Start();
        game.SaveLaunchCount(1);
        // No time passes after the change, so disposing of the level has to write it.
        game.Level.Dispose();

        Assert.Equal(1, game.OnDisk?.LaunchCount);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_latest_changes_are_saved_if_the_game_is_closed_during_a_save(bool hasChangedAgain)
    {
        var expectedCount = hasChangedAgain ? 2 : 1;
        var folder = Directory.CreateTempSubdirectory().FullName;
        using (var game = new SavedGame(start: null, folder).Start())
        {
            game.SaveLaunchCount(1);
            // Advances in small steps to stop while the save is still being written. Quitting then
            // has to cope with the unfinished save and, in the second case, with a newer change as
            // well.
            while (!game.Project.Get<IGameDataDao>().IsSaveInProgress)
                game.Play(0.01);

            if (hasChangedAgain)
                game.SaveLaunchCount(2);

            game.Quit();
            var file = VersionedBytes.ConvertFromBytes(File.ReadAllBytes(game.MainFile))!;
            // The comma after the number keeps 1 from matching a longer number such as 10.
            Assert.Contains($"\"LaunchCount\":{expectedCount},", Encoding.UTF8.GetString(file.Data));
        }

        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_save_that_fails_is_tried_again()
    {
        using var game = new SavedGame().Start();
        var obstacle = Directory.CreateDirectory(game.MainFile + ".tmp");
        Log.ToConsole = false;
        game.SaveLaunchCount(1);
        // The save is due after five seconds and fails. The obstacle goes at six, and the next
        // attempt has to come by eleven without any new change.
        game.Play(6);

        obstacle.Delete();
        game.Play(5);

        Assert.Equal(1, game.OnDisk?.LaunchCount);
    }

    [Fact]
    public void The_cloud_gets_a_copy_once_a_minute_at_home()
    {
        using var game = new SavedGame().Start();
        // 14 rounds of 10 seconds make 140 seconds with a change in each, which leaves room for
        // two copies but not for a third.
        for (var i = 0; i < 14; i++)
        {
            game.SaveLaunchCount(i);
            game.Play(10);
        }

        Assert.Equal(2, game.CloudSaves);

        game.IsTravelLevel = true;
        game.SaveLaunchCount(0);
        // More than a minute passes, but on a travel level no copy is sent.
        game.Play(100);
        Assert.Equal(2, game.CloudSaves);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_game_or_the_copy_from_the_cloud_keeps_the_old_game_under_another_name(bool isFromCloud)
    {
        using var game = new SavedGame().Start();
        game.SaveLaunchCount(7);
        if (isFromCloud)
        {
            // Writes the 7 before the cloud copy replaces it. The other branch does not wait, so
            // Reset itself has to keep the change that is not saved yet.
            game.Play(6);
            game.Project.Get<IGameDataLoadController>().SetCloudSave(new GameDataVo());
        }
        else
        {
            game.Controller.Reset();
        }

        // The old level still runs for a moment, and its battle may be won.
        game.SetCurrentLevelIndex(2);
        // Each round lasts longer than the save delay. What the old level changes must not get
        // into the new game, and the .replaced file has to outlast all three rounds.
        for (var save = 0; save < 3; save++)
        {
            game.Level.Signals.Fire<SignalSaveGame>();
            game.Play(6);
        }

        Assert.Equal(0, game.OnDisk?.LaunchCount);
        Assert.Equal(0, game.OnDisk?.LastLevelIndex);

        // Puts the old game back in the main place, so that OnDisk can read it.
        File.Move(game.MainFile + ".replaced", game.MainFile, overwrite: true);
        Assert.Equal(7, game.OnDisk?.LaunchCount);
    }

    /// <summary>There are three islands. A player who has completed more begins with the first again.</summary>
    [Theory]
    [InlineData(7, 0, 7)]
    [InlineData(-1, 0, 0)]
    [InlineData(2, 2, 2)]
    public void The_next_start_passes_the_saved_game_to_all_receivers(int savedLevel, int level, int keptLevel)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        using (var before = new SavedGame(folder).Start())
        {
            before.Record.LastLevelIndex = savedLevel;
            before.Record.PurchasesProductId.Add("gems");
            before.Project.Get<IGameDataDao>().SaveImmediate(before.Record);
        }

        // The broken receiver is passed first, so its exception must not keep the record from the
        // one after it.
        var broken = new Receiver(() => throw new InvalidOperationException("broken"));
        var receiver = new Receiver();
        Log.ToConsole = false;
        using (var game = new SavedGame(folder, "1.0.0", broken, receiver))
        {
            var purchases = game.Level.Get<IPurchaseStateVoHolder>();
            var notifications = 0;

            // Subscribers are notified both before and after the start.
            purchases.OnInit.Subscribe(_ => notifications++);
            game.Start();
            purchases.OnInit.Subscribe(_ => notifications++);

            Assert.Equal(2, notifications);
            Assert.Equal("gems", purchases.PurchasedProductIds.Single());
            Assert.Same(game.Record, receiver.Record);
            Assert.False(receiver.IsDefault);
            Assert.Equal(level, game.CurrentLevelIndex);
            Assert.Equal(keptLevel, game.Controller.GetCurrentGameDataForSaveOnly().LastLevelIndex);
        }

        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Only migrations newer than the save and not newer than the game apply, each taking 3 from
    /// mission 8. From 0.14.0 only 1.0.0 applies, which gives 5. From 0.9.0 also 0.10.0 applies,
    /// which gives 2, so versions are compared as numbers and not as text. A save without a version
    /// is not migrated but gets the game's version, and a save from a newer game keeps its own.
    /// </summary>
    [Theory]
    [InlineData("0.14.0", 5, "1.0.0")]
    [InlineData("0.9.0", 2, "1.0.0")]
    [InlineData(null, 8, "1.0.0")]
    [InlineData("1.1.0", 8, "1.1.0")]
    public void An_old_save_is_adapted_to_the_balance_once(string? savedVersion, int mission, string version)
    {
        using var game = new SavedGame();
        game.Level.Bind<IBalanceMigration>(CreateMigration("1.0.0"));
        game.Level.Bind<IBalanceMigration>(CreateMigration("0.10.0"));
        game.Level.Bind<IBalanceMigration>(CreateMigration("1.0.1"));
        game.Controller.LoadGameData();
        // Replaces the loaded record after loading and before it is applied, so the migrations see
        // the version given here.
        game.Project.Get<IGameDataLoadController>().SetCloudSave(
            new GameDataVo { ApplicationVersion = savedVersion, MissionIndex = 8 });

        game.Controller.ApplyGameData();
        // The first call has stored the new version, so this one must change nothing. Otherwise
        // mission 5 would drop to 2.
        game.Controller.ApplyGameData();

        Assert.Equal(mission, game.Record.MissionIndex);
        Assert.Equal(version, game.Record.ApplicationVersion);

        static MissionMigration CreateMigration(string version) => new()
        {
            Name = version,
            VersionString = version,
            BeforeMissionNumber = 10,
            BackSteps = 3,
        };
    }

    [Theory]
    [InlineData(true, false, "gamedata")]
    [InlineData(false, false, "gamedata")]
    [InlineData(false, true, "gamedata")]
    [InlineData(false, true, "gamedata.bak")]
    public void A_save_in_an_old_form_is_found(bool isCompressed, bool hasVersion, string name)
    {
        var json = Encoding.UTF8.GetBytes("{\"LaunchCount\":9}");
        using var game = new SavedGame();
        if (hasVersion)
            File.WriteAllText(Path.Combine(game.Folder, "gamedata.version"), OldVersion);
        File.WriteAllText(Path.Combine(game.Folder, name),
            Convert.ToBase64String(isCompressed ? DataCompressor.ZipByte2Byte(json) : json));

        game.Start();
        Assert.Equal(9, game.Record.LaunchCount);

        // Writes the preferences now, so that their file is in the list below.
        game.Loop.Module<Preferences>().Flush();
        // The old file and the version file are gone. The save has moved to the new name and kept
        // its extension, so a backup is still a backup.
        Assert.Equal([game.MainFile + Path.GetExtension(name), Path.Combine(game.Folder, "preferences.json")],
            Directory.GetFiles(game.Folder).Order(StringComparer.Ordinal));
    }

    /// <summary>
    /// The uncompressed JSON has 17 bytes, which are 24 characters in Base64. Without the last
    /// character the text is no valid Base64. Without the last four it is valid, but decodes to 15
    /// bytes that end after the colon, so the damage shows only when the JSON is read.
    /// </summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 1)]
    [InlineData(false, 4)]
    public void The_backup_replaces_a_save_in_an_old_form_that_is_cut_off(bool isCompressed, int missing)
    {
        using var game = new SavedGame();
        if (!isCompressed)
            File.WriteAllText(Path.Combine(game.Folder, "gamedata.version"), OldVersion);
        var json = "{\"LaunchCount\":9}"u8.ToArray();
        var text = Convert.ToBase64String(isCompressed ? DataCompressor.ZipByte2Byte(json) : json);
        File.WriteAllText(Path.Combine(game.Folder, "gamedata"), text[..^missing]);
        File.WriteAllText(Path.Combine(game.Folder, "gamedata.bak"), text);

        game.Start();

        Assert.Equal(9, game.Record.LaunchCount);
    }

    [Fact]
    public void A_save_in_an_old_form_never_replaces_a_current_one()
    {
        using var game = new SavedGame();
        game.Project.Get<IGameDataDao>().SaveImmediate(new GameDataVo { LaunchCount = 10 });
        File.WriteAllText(Path.Combine(game.Folder, "gamedata.version"), OldVersion);
        File.WriteAllText(Path.Combine(game.Folder, "gamedata"), Convert.ToBase64String("{\"LaunchCount\":9}"u8));

        game.Start();

        Assert.Equal(10, game.Record.LaunchCount);
    }

    private sealed class Receiver(Action? onReceive = null) : ISetLoadedData
    {
        public GameDataVo? Record { get; private set; }

        public bool IsDefault { get; private set; }

        /// <summary>
        /// Stores the values before the callback, which may throw.
        /// </summary>
        public void SetLoadedData(GameDataVo record, bool useDefaultData)
        {
            Record = record;
            IsDefault = useDefaultData;
            onReceive?.Invoke();
        }
    }
}
