namespace Content.Tests.Play;

public sealed class MissionTests
{
    [Fact]
    public void The_first_mission_leads_to_the_axe_and_the_next_one_to_the_trees()
    {
        using var player = new HomePlayer();
        Assert.Equal("Take the axe", player.Task);
        player.WalkTo(player.Arrow!.Value);
        Assert.True(player.Until(() => player.Task == "Collect: Wood", 20), player.Task);
        Assert.NotNull(player.Arrow);
        Assert.Empty(player.Errors);
    }
}
