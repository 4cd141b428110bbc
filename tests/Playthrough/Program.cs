using System.Globalization;
using Playthrough;

// Plays the game as a person would, in virtual time. The exit code is 0 only if the goal was reached without errors.
bool? isWell = args switch
{
    ["--battle", "--pictures", var folder, .. { Length: > 0 } islands] => BattleSimulation.TakeAll(islands, folder),
    ["--battle", "--idle", .. { Length: > 0 } islands] => BattleSimulation.TakeAll(islands, isIdle: true),
    ["--battle", "--early", .. { Length: > 0 } islands] => BattleSimulation.TakeAll(islands, isEarly: true),
    ["--battle", "--weigh", .. { Length: > 0 } islands] => BattleSimulation.Weigh(islands),
    ["--battle", .. { Length: > 0 } islands] => BattleSimulation.TakeAll(islands),
    ["--campaign"] => Campaign.Win(Campaign.Islands),
    ["--campaign", var last] => Campaign.Win(Number(last)),
    ["--fidget", var hours, var seed, .. { Length: <= 1 } save] =>
        Fidget.Play(save.FirstOrDefault(), Number(hours), Number(seed)),
    _ => PlayOptions.Read(args) is { } options ? WholeGame.Play(options) : null,
};
if (isWell is null)
    Console.Error.WriteLine(PlayOptions.Usage);
return isWell switch { null => 2, true => 0, false => 1 };

static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
