using Game.Buildings;
using Game.Harvest;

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

        var block = isLandmarkShown ? player.GetService<IBuildingsController>().BlockUnlockBuilding() : null;
        foreach (var thicket in plot.Resources)
            player.RunInFrame(() => ((InteractiveObject)thicket).ApplyDamage(1000, player.Hero, isBaseTarget: true));
        player.Play(2);
        Assert.False(plot.NotNullHiddenDuringConstructionRoot(), "the weeds are still there");
        player.RunInFrame(() => block?.Dispose());
        player.Play(10);
        Assert.False(sawmill.IsLocked);
        Assert.True(sawmill.Object.Find("Build zone")!.IsActiveInHierarchy);
    }
}
