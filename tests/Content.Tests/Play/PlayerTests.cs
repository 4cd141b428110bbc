/*
 * Checks that steps of the simulated player end in a TimeoutException whose message describes the
 * obstacle, here while the level-up window lies over the game.
 */
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class PlayerTests
{
    [Fact]
    public void The_simulated_player_presses_only_what_can_be_clicked_and_says_what_is_there_instead()
    {
        using var player = new HomePlayer();
        player.Give("Xp", 60);
        player.WaitForScreen<UiLevelUpView>();

        Assert.Contains("is covered by", Refused(() => player.Press<UiSettingsOpenView>(static view => view.ButtonSettings)));
        Assert.Contains("'Fly away' was not found, but ", Refused(() => player.Press("Fly away")));
        Assert.Contains("'Fly away' can't be read, but ", Refused(() => player.Read("Fly away", atMost: 1)));
    }

    /// <summary>
    /// Assert.Throws fails if the step succeeds or throws another type, so a message is only
    /// compared after a real refusal.
    /// </summary>
    private static string Refused(Action step) => Assert.Throws<TimeoutException>(step).Message;
}
