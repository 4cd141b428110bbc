using Content.Tests.Play;
using Game.Controllers.Missions;

namespace Playthrough;

/// <summary>Goes on as somebody who knows only what the game shows him, for as long as it shows him a way.</summary>
internal static class Novice
{
    /// <summary>Seconds for one mission: late ones cost an hour of trade.</summary>
    private const double Patience = 2 * 3600;

    /// <param name="from">A saved game; null for a new one.</param>
    /// <returns>He got through all missions.</returns>
    public static bool Play(string? from)
    {
        using var player = new HomePlayer(SaveFolder.Open(from));
        var newcomer = new Newcomer(player);
        var (done, since, last) = (Missions().GetCurrentMissionIndex(), player.Now, Missions().GetMaxMissionIndex());
        while (done <= last && player.Now - since < Patience)
        {
            newcomer.Follow();
            if (Missions().GetCurrentMissionIndex() is var now && now == done)
                continue;
            Console.WriteLine(FormattableString.Invariant($"mission {now} after {player.Now - since:0} s"));
            (done, since) = (now, player.Now);
        }

        if (done <= last)
            Console.WriteLine($"Lost with '{player.Task}'. At last he {string.Join(", ", newcomer.Diary.TakeLast(20))}. {player.Situation}");
        foreach (var error in player.Errors.Distinct())
            Console.WriteLine(error);
        return done > last && player.Errors.Count == 0;

        IMissionsController Missions() => player.Ask<IMissionsController>();
    }
}
