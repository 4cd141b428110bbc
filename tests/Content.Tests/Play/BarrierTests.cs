using Game.Harvest;

namespace Content.Tests.Play;

public sealed class BarrierTests
{
    [Fact]
    public void An_overgrown_plot_is_for_sale_once_it_is_cleared()
    {
        using var player = new HomePlayer();
        var sawmill = player.Building("BuildingSawmill");
        var thickets = sawmill.Entity.UnlockBuildingByDestroyResources.Value.Resources;
        player.RiseTo(4);
        player.Play(40);
        Assert.True(sawmill.IsLocked);
        Assert.False(sawmill.Object.Find("Build zone")!.IsActiveInHierarchy);

        foreach (var thicket in thickets)
            player.RunInFrame(() => ((InteractiveObject)thicket).ApplyDamage(1000, player.Hero, isBaseTarget: true));
        player.Play(10);
        Assert.False(sawmill.IsLocked);
        Assert.True(sawmill.Object.Find("Build zone")!.IsActiveInHierarchy);
    }
}
