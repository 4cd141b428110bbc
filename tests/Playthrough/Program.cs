using Content.Tests.Play;
using Game.Controllers.Missions;
using Playthrough;

// Plays the game from its first minute as a person would, in virtual time, and tells how long each task took.
// It ends with 0 only if all is done and nothing went wrong on the way.
const double Patience = 30 * 60;
if (args is ["--battle", .. { Length: > 0 } islands])
    return Conqueror.TakeAll(islands) ? 0 : 1;
if (PlayOptions.Read(args) is not { } options)
{
    Console.Error.WriteLine(PlayOptions.Usage);
    return 2;
}

var loop = SaveFolder.Open(options.From);
using var player = new HomePlayer(loop);
using var diary = options.Diary is { } file ? new StreamWriter(file) : StreamWriter.Null;
var adventurer = new Adventurer(player, new Settler(player));
var (index, since) = (player.Ask<IMissionsController>().GetCurrentMissionIndex(), player.Now);
var (steps, most, progress, written) = (0, 0L, player.Now, 0);
var failure = "";
while (failure.Length == 0)
{
    // On the islands there are no tasks.
    var missions = player.Ask<IMissionsController>();
    var now = missions.GetCurrentMissionIndex();
    if (now != index)
    {
        Console.WriteLine(FormattableString.Invariant(
            $"{SaveFolder.Played(loop):hh\\:mm\\:ss} mission {now} done, {player.Now - since:0} s; level {adventurer.Level}, {player["RegularCoins"]} coins, {adventurer.Wins} islands"));
        (index, since) = (now, player.Now);
        if (options.SaveTo is { } folder)
            SaveFolder.Keep(player, loop, Path.Combine(folder, $"mission-{index:000}"));
    }

    if (index >= Math.Min(options.Last, missions.GetMaxMissionIndex() + 1))
        break;
    try
    {
        adventurer.Follow(missions.CurrentMission);
    }
    catch (TimeoutException exception)
    {
        failure = exception.Message;
    }

    for (; written < adventurer.Diary.Count; written++)
        diary.WriteLine(FormattableString.Invariant($"{player.Now:0} {player["RegularCoins"]} coins: {adventurer.Diary[written]}"));
    // Saving is a step too.
    if (index + adventurer.Steps != steps || player["RegularCoins"] > most)
        (steps, most, progress) = (index + adventurer.Steps, player["RegularCoins"], player.Now);
    if (failure.Length == 0 && player.Now - progress > Patience)
        failure = "nothing has come of it for half an hour";
}

if (failure.Length > 0)
    Console.WriteLine($"Stuck with '{player.Task}': {failure}. At last he {string.Join(", ", adventurer.Diary.TakeLast(12))}. {player.Situation}");
foreach (var error in player.Errors.Distinct())
    Console.WriteLine(error);
Console.WriteLine(FormattableString.Invariant(
    $"missions {index} of {player.Ask<IMissionsController>().GetMaxMissionIndex() + 1}, islands won {adventurer.Wins}, lost {adventurer.Defeats}, hours {SaveFolder.Played(loop).TotalHours:0.0}, errors {player.Errors.Count}"));
return failure.Length == 0 && player.Errors.Count == 0 ? 0 : 1;
