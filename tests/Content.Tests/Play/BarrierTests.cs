/*
 * Checks at home that the overgrown plot of the sawmill goes on sale only when it is cleared and
 * the player has risen far enough, whichever comes first.
 */
using Game.Buildings;

namespace Content.Tests.Play;

public sealed class BarrierTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_overgrown_plot_is_for_sale_once_it_is_cleared(bool isLandmarkShown)
    {
        using var player = new HomePlayer();
        var sawmill = player.Building("BuildingSawmill");
        var plot = sawmill.Entity.UnlockBuildingByDestroyResources.Value;
        player.RiseTo(4);
        player.Play(40);
        Assert.True(sawmill.IsLocked);
        Assert.False(sawmill.Object.Find("Build zone")!.IsActiveInHierarchy);

        // The block holds back new unlocks, as while a landmark is shown. The weeds must vanish
        // regardless, and the sale follows once the block is disposed. Without a landmark there is
        // nothing to dispose.
        var block = isLandmarkShown ? player.GetService<IBuildingsController>().BlockUnlockBuilding() : null;
        player.ClearPlot(sawmill);
        player.Play(2);
        Assert.False(plot.NotNullHiddenDuringConstructionRoot(), "the weeds are still there");

        player.RunInFrame(() => block?.Dispose());
        player.Play(10);
        Assert.False(sawmill.IsLocked);
        Assert.True(sawmill.Object.Find("Build zone")!.IsActiveInHierarchy);
    }

    [Fact]
    public void A_plot_that_was_cleared_early_has_no_weeds_when_it_is_for_sale()
    {
        using var player = new HomePlayer();
        var sawmill = player.Building("BuildingSawmill");
        var plot = sawmill.Entity.UnlockBuildingByDestroyResources.Value;
        player.ClearPlot(sawmill);
        player.Play(2);
        // Clearing alone doesn't put it on sale.
        Assert.True(sawmill.IsLocked);

        player.RiseTo(4);
        player.Play(10);
        Assert.False(sawmill.IsLocked);
        Assert.False(plot.NotNullHiddenDuringConstructionRoot());
    }
}
