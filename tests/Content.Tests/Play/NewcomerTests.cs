using System.Globalization;
using Game.Missions;

namespace Content.Tests.Play;

public sealed class NewcomerTests
{
    /// <summary>Over the first two islands. NEWCOMER_MISSIONS=40 sends him on.</summary>
    [Fact]
    public void Who_does_only_what_he_is_shown_gets_through_the_missions()
    {
        const double patience = 600;
        var wanted = int.Parse(Environment.GetEnvironmentVariable("NEWCOMER_MISSIONS") ?? "30", CultureInfo.InvariantCulture);
        using var player = new HomePlayer();
        var newcomer = new Newcomer(player);
        for (var (done, since) = (0, player.Now); done < wanted;)
        {
            newcomer.Follow();
            if (player.Ask<IMissionsController>().GetCurrentMissionIndex() is var now && now != done)
                (done, since) = (now, player.Now);
            Assert.True(player.Now - since < patience,
                $"Lost after {done} missions with '{player.Task}'. At last he {string.Join(", ", newcomer.Diary.TakeLast(20))}");
        }
    }
}
