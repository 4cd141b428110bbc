/*
 * Puts a saved game into states that ordinary play does not lead to, and checks what the next
 * start makes of them: impossible values, files with unreadable text, and a path where no folder
 * can be made. Player and Folder are shared with the base class. Two tests dispose of the running
 * Player and store the result of Start in Player again, so that later steps talk to the new game.
 */
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.UiViews;

namespace Content.Tests.Play;

/// <summary>Saved games that were edited, or that can be neither read nor written.</summary>
public sealed class DamagedSaveTests : StartingAgainTest
{
    [Fact]
    public void Invalid_values_in_an_edited_saved_game_do_no_harm()
    {
        Player.Building("BuildingStall1").LevelUp();
        Player.Play(1);
        var savedGame = Player.GetService<IGameDataController>().CurrentGameData;

        savedGame.MissionIndex = -3;
        savedGame.LevelVo.BuildingVo[Player.Building("Castle").Guid].Level = 0;
        savedGame.MainPlayerUpgrades = [new() { Level = -1 }];
        savedGame.LevelVo.BuildingsUpgradeProcessStart[Player.Building("BuildingHouse4").Guid] = savedGame.UtcTime;
        // Two amounts of long.MaxValue cannot be added up in a long. The stall must still hand
        // over more than 1000 coins when the hero walks to its zone below.
        savedGame.LevelVo.CollectionStockZone[Player.Building("BuildingStall1").Guid] =
            [CurrencyAmount.OfId("RegularCoins", long.MaxValue), CurrencyAmount.OfId("RegularCoins", long.MaxValue)];
        Player.GetService<IGameDataDao>().SaveImmediate(savedGame);

        StartAgain();
        Assert.Equal("Take the axe", Player.Task);
        Assert.Equal(1, Player.Building("Castle").Level);

        Player.WalkTo(HomePlayer.Zone(Player.Building("BuildingStall1"), "Collect zone"));
        Player.WaitUntil(() => Player["RegularCoins"] > 1000, atMost: 10);
    }

    [Fact]
    public void A_saved_game_that_cannot_be_read_is_kept_and_the_player_is_told_that_a_new_one_begins()
    {
        Log.ToConsole = false;
        // The old game is closed before its files are overwritten, so that nothing it writes while
        // closing can replace the unreadable text.
        Player.Dispose();
        foreach (var file in Directory.GetFiles(Folder))
            File.WriteAllText(file, "Nobody can read this");
        Player = Start(Folder);
        Assert.Contains(Folder, Player.Screen<UiNotificationOk>()!.TextDescription.Value);

        Player.Press<UiNotificationOk>(static note => note.ButtonOk);
        Player.Play(6);
        Assert.Equal("Nobody can read this", File.ReadAllText(Path.Combine(Folder, "gamedata.bin13.damaged")));
    }

    [Fact]
    public void A_warning_is_shown_as_long_as_the_game_cannot_be_saved()
    {
        Log.ToConsole = false;
        var blocked = Path.Combine(Folder, "blocked");
        // A folder cannot be created while a file has its name. Deleting that file later makes the
        // path usable, and the warning must then close without another start.
        File.WriteAllText(blocked, "A file where the folder should be");

        Player.Dispose();
        Player = Start(blocked);
        Player.Give("Wood", 1);
        Player.WaitForScreen<UiSaveErrorView>();
        Player.Play(0.1);

        var warning = Player.Screen<UiSaveErrorView>()!.TextError;
        var hint = Player.Screen<UiJoystickTutorialView>()!.Body;
        Assert.True(warning.Rect.WorldBounds.Overlap(hint.WorldBounds).IsEmpty, "it covers the first hint");

        File.Delete(blocked);
        Player.WaitUntilClosed<UiSaveErrorView>();
    }
}
