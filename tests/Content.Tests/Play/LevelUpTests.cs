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
        player.WaitUntil(() => player.Screen<UiLevelUpView>() is { TextLevel.Value: "2" }, 10);
        player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks);
        player.WaitUntil(() => player.Screen<UiLevelUpView>() is { TextLevel.Value: "3" }, 10);
        player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks);
        player.WaitUntilClosed<UiLevelUpView>();
        player.Play(20);
        Assert.Equal(3, castle.Level);
        Assert.Equal("Take the axe", player.Task);
    }

    [Fact]
    public void Wherever_he_is_he_sees_the_castle_grow()
    {
        using var player = new HomePlayer();
        var castle = player.Building("Castle");
        player.WalkTo(new(-18, 0, -14));
        player.Give("Xp", 60);
        player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks, atMost: 10);
        player.WaitUntil(() => castle.Level == 2, 5);
        player.Play(1);
        Assert.InRange(player.Camera.X - castle.Transform.Position.X, -1, 1);
    }
}
