using System.Globalization;
using Content.Tests.Play;
using Game.Goods;
using Game.Missions;
using Game.Tables;
using Playthrough;

// Plays the game from its first minute as a person would, in virtual time, and tells how long everything took.
// It ends with 0 only if all is done and nothing went wrong on the way.
const double Patience = 30 * 60;
const int MostInterruptions = 3;
if (args is ["--battle", "--pictures", var folder, .. { Length: > 0 } seen])
    return Conqueror.TakeAll(seen, folder) ? 0 : 1;
if (args is ["--battle", "--idle", .. { Length: > 0 } easy])
    return Conqueror.TakeAll(easy, isIdle: true) ? 0 : 1;
if (args is ["--campaign", .. { Length: <= 1 } last])
    return Campaign.Win(last is [var number] ? int.Parse(number, CultureInfo.InvariantCulture) : Campaign.Islands) ? 0 : 1;
if (args is ["--battle", .. { Length: > 0 } islands])
    return Conqueror.TakeAll(islands) ? 0 : 1;
if (args is ["--fidget", var hours, var seed, .. { Length: <= 1 } save])
    return Fidget.Play(save.FirstOrDefault(), int.Parse(hours, CultureInfo.InvariantCulture),
        int.Parse(seed, CultureInfo.InvariantCulture)) ? 0 : 1;
if (PlayOptions.Read(args) is not { } options)
{
    Console.Error.WriteLine(PlayOptions.Usage);
    return 2;
}

var loop = SaveFolder.Open(options.From);
using var film = options.Pictures is { } pictures ? new Film(loop, pictures, options.Interval) : null;
using var player = new HomePlayer(loop);
using var diary = options.Diary is { } file ? new StreamWriter(file) : StreamWriter.Null;
film?.Begin();
var adventurer = new Adventurer(player, new Settler(player), options.IsCollector);
var newcomer = options.IsNewcomer ? new Newcomer(player) : null;
var errands = newcomer?.Diary ?? adventurer.Diary;
var chronicle = new Chronicle(player, loop, mission =>
{
    if (options.SaveTo is { } folder)
        SaveFolder.Keep(player, loop, Path.Combine(folder, $"mission-{mission:000}"));
});
var faces = new FaceWatch(player, loop);
var allMissions = player.Ask<IMissionsController>().GetMaxMissionIndex() + 1;
var (steps, most, progress, written) = (0, 0L, player.Now, 0);
var (failure, interruptions) = ("", 0);
var end = player.Now + options.Minutes * 60;
while (failure.Length == 0 && player.Now < end && chronicle.Missions < Math.Min(options.Last, allMissions))
{
    try
    {
        // On the islands there are no tasks.
        if (newcomer is null)
            adventurer.Follow(player.Ask<IMissionsController>().CurrentMission);
        else
            newcomer.Follow();
        interruptions = 0;
    }
    catch (TimeoutException exception)
    {
        // News come up in the middle of anything: then he answers them and begins anew.
        diary.WriteLine(FormattableString.Invariant($"{player.Now:0} held up: {exception.Message}"));
        if (++interruptions > MostInterruptions)
            failure = exception.Message;
    }

    for (; written < errands.Count; written++)
        diary.WriteLine(FormattableString.Invariant($"{player.Now:0} {player["RegularCoins"]} coins: {errands[written]}"));
    // Saving up is a step too.
    if (adventurer.Steps > steps || player["RegularCoins"] > most)
        (steps, most, progress) = (adventurer.Steps, player["RegularCoins"], player.Now);
    if (failure.Length == 0 && player.Now - Math.Max(progress, chronicle.LastProgress) > Patience)
        failure = "nothing has come of it for half an hour";
}

if (failure.Length > 0)
    Console.WriteLine($"Stuck with '{player.Task}': {failure}. At last he {string.Join(", ", errands.TakeLast(12))}. {player.Situation}");
foreach (var error in player.Errors.Distinct())
    Console.WriteLine(error);
foreach (var finding in chronicle.Findings.Tell(player.Ask<GameData>().GetDataBase<CurrenciesData>()).Concat(faces.Tell()))
    Console.WriteLine(finding);
var defeats = newcomer is null ? $" ({adventurer.Defeats} battles lost)" : "";
Console.WriteLine(FormattableString.Invariant(
    $"missions {chronicle.Missions} of {allMissions}, islands {chronicle.Islands} of {chronicle.AllIslands}{defeats}, ")
    + FormattableString.Invariant(
        $"hours {SaveFolder.Played(loop).TotalHours:0.0} ({chronicle.Waited.TotalHours:0.0} of them only waiting), errors {player.Errors.Count}"));
return failure.Length == 0 && player.Errors.Count == 0 ? 0 : 1;
