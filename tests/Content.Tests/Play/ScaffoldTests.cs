using Game.Buildings;

namespace Content.Tests.Play;

public sealed class ScaffoldTests
{
    [Fact]
    public void A_scaffold_shows_work_in_progress_each_time_it_appears()
    {
        using var player = new HomePlayer();
        var mill = player.Building("BuildingSawmill");
        for (var i = 0; i < 2; i++)
        {
            player.RunInFrame(() => mill.ShowConstructionView(true));
            var work = mill.Object.GetInChildren<ConstructionView>()!.FxInProcessRoot!;
            Assert.True(work.IsActiveInHierarchy);
            player.RunInFrame(mill.ShowConstructionViewComplete);
            Assert.False(work.IsActiveInHierarchy);
            player.RunInFrame(() => mill.ShowConstructionView(false));
        }
    }
}
