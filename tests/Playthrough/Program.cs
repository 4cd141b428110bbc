using System.Globalization;
using Content.Tests.Play;
using Game.Controllers.Missions;
using Playthrough;

// Plays the game from its first minute as a person would, in virtual time, and tells how long each task took.
// Usage: Playthrough [--until mission:NUMBER]. It ends with 0 only if all is done and nothing went wrong on the way.
const double Patience = 30 * 60;
var last = int.MaxValue;
if (args is ["--until", var until] && until.StartsWith("mission:", StringComparison.Ordinal)
    && int.TryParse(until["mission:".Length..], CultureInfo.InvariantCulture, out var wanted))
{
    last = wanted;
}
else if (args.Length > 0)
{
    Console.Error.WriteLine("Usage: Playthrough [--until mission:NUMBER]");
    return 2;
}

using var player = new HomePlayer();
var adventurer = new Adventurer(player, new Settler(player));
var (index, since) = (0, player.Now);
var (steps, progress) = (0, player.Now);
var failure = "";
while (failure.Length == 0)
{
    // On the islands there are no tasks.
    var missions = player.Ask<IMissionsController>();
    var now = missions.GetCurrentMissionIndex();
    if (now != index)
    {
        Console.WriteLine(FormattableString.Invariant(
            $"{TimeSpan.FromSeconds(player.Now):hh\\:mm\\:ss} mission {index + 1} done, {player.Now - since:0} s; level {adventurer.Level}, {player["RegularCoins"]} coins, {adventurer.Wins} islands"));
        (index, since) = (now, player.Now);
    }

    if (index >= Math.Min(last, missions.GetMaxMissionIndex() + 1))
        break;
    try
    {
        adventurer.Follow(missions.CurrentMission);
    }
    catch (TimeoutException exception)
    {
        failure = exception.Message;
    }

    if (index + adventurer.Steps != steps)
        (steps, progress) = (index + adventurer.Steps, player.Now);
    if (failure.Length == 0 && player.Now - progress > Patience)
        failure = "nothing has come of it for half an hour";
}

if (failure.Length > 0)
    Console.WriteLine($"Stuck with '{player.Task}': {failure}. At last he {string.Join(", ", adventurer.Diary.TakeLast(12))}. {player.Situation}");
foreach (var error in player.Errors.Distinct())
    Console.WriteLine(error);
Console.WriteLine(FormattableString.Invariant(
    $"missions {index} of {player.Ask<IMissionsController>().GetMaxMissionIndex() + 1}, islands won {adventurer.Wins}, lost {adventurer.Defeats}, hours {player.Now / 3600:0.0}, errors {player.Errors.Count}"));
return failure.Length == 0 && player.Errors.Count == 0 ? 0 : 1;
