using System.Globalization;
using Game.Missions;

namespace Content.Tests.Play;

public sealed class NewcomerTests
{
    /// <summary>
    /// These missions include the first two islands. The environment variable NEWCOMER_MISSIONS=40 allows a longer run.
    /// </summary>
    [Fact]
    public void Doing_only_what_the_game_shows_is_enough_to_complete_the_missions()
    {
        const double maxSeconds = 600;
        var wanted = int.Parse(Environment.GetEnvironmentVariable("NEWCOMER_MISSIONS") ?? "30", CultureInfo.InvariantCulture);
        using var player = new HomePlayer();
        var newcomer = new Newcomer(player);
        for (var (done, start) = (0, player.Now); done < wanted;)
        {
            newcomer.Follow();
            if (player.GetService<IMissionsController>().GetCurrentMissionIndex() is var now && now != done)
            {
                done = now;
                start = player.Now;
            }

            Assert.True(player.Now - start < maxSeconds,
                $"Lost after {done} missions with '{player.Task}'. At last he {string.Join(", ", newcomer.Diary.TakeLast(20))}");
        }
    }
}
