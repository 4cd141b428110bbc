using Game.Buildings;

namespace Content.Tests.Play;

public sealed class ScaffoldTests
{
    [Fact]
    public void There_is_work_on_it_each_time_it_stands()
    {
        using var player = new HomePlayer();
        var mill = player.Building("BuildingSawmill");
        for (var i = 0; i < 2; i++)
        {
            player.Happen(() => mill.ShowConstructionView(true));
            var work = mill.Object.GetInChildren<ConstructionView>()!.FxInProcessRoot!;
            Assert.True(work.IsActiveInHierarchy);
            player.Happen(mill.ShowConstructionViewComplete);
            Assert.False(work.IsActiveInHierarchy);
            player.Happen(() => mill.ShowConstructionView(false));
        }
    }
}
