using Game.UiViews;

namespace Content.Tests.Play;

public sealed class LevelUpTests
{
    [Fact]
    public void New_levels_are_celebrated_one_after_the_other_and_raise_the_castle()
    {
        using var player = new HomePlayer();
        var castle = player.Building("Castle");
        Assert.Equal(1, castle.Level);
        player.Give("Xp", 130);
        Assert.True(player.Until(() => player.Screen<UiLevelUpView>() is { TextLevel.Value: "2" }, 10), "no first popup");
        player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks);
        Assert.True(player.Until(() => player.Screen<UiLevelUpView>() is { TextLevel.Value: "3" }, 10), "no second popup");
        player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks);
        Assert.True(player.Until(() => player.Screen<UiLevelUpView>() is null, 10), "the popup stays");
        player.Play(20);
        Assert.Equal(3, castle.Level);
        Assert.Equal("Take the axe", player.Task);
        Assert.Equal("", string.Join('\n', player.Errors));
    }
}
