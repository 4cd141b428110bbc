/*
 * Lets a Newcomer play with Follow until the index of the current mission reaches the wanted
 * number, which is 30 by default. The test fails if he gets stuck, and names the task and his last
 * 20 diary entries.
 */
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
        var completed = 0;
        var start = player.Now;
        while (completed < wanted)
        {
            newcomer.Follow();
            var current = player.GetService<IMissionsController>().GetCurrentMissionIndex();
            // Each new mission restarts the clock, so the 600 seconds of game time limit a single
            // mission and not the whole run.
            if (current != completed)
            {
                completed = current;
                start = player.Now;
            }

            var lastActions = string.Join(", ", newcomer.Diary.TakeLast(20));
            Assert.True(player.Now - start < maxSeconds,
                $"Lost after {completed} missions with '{player.Task}'. At last he {lastActions}");
        }
    }
}
