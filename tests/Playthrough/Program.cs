/*
 * Picks a mode from the arguments, runs it and turns its result into the exit code. Patterns are
 * tried from top to bottom, so `--battle` with an option comes before plain `--battle`, which
 * would take the option for an island. Other arguments go to PlayOptions.Read.
 */
using System.Globalization;
using Playthrough;

// Plays the game as a person would, in virtual time. The exit code is 0 only if the goal was reached without errors.
bool? isSuccess = args switch
{
    ["--battle", "--pictures", var folder, .. { Length: > 0 } islands] => BattleSimulation.FightAll(islands, folder),
    ["--battle", "--idle", .. { Length: > 0 } islands] => BattleSimulation.FightAll(islands, isIdle: true),
    ["--battle", "--early", .. { Length: > 0 } islands] => BattleSimulation.FightAll(islands, isEarly: true),
    ["--battle", "--weigh", .. { Length: > 0 } islands] => BattleSimulation.Weigh(islands),
    ["--battle", .. { Length: > 0 } islands] => BattleSimulation.FightAll(islands),
    ["--campaign"] => Campaign.Win(Campaign.Islands),
    ["--campaign", var last] => Campaign.Win(ParseNumber(last)),
    ["--fidget", var hours, var seed, .. { Length: <= 1 } save] =>
        Fidget.Play(save.FirstOrDefault(), ParseNumber(hours), ParseNumber(seed)),
    _ => PlayOptions.Read(args) is { } options ? WholeGame.Play(options) : null,
};
if (isSuccess is null)
    Console.Error.WriteLine(PlayOptions.Usage);

// A lone `--until` has no value, so Read returns null and the code is 2, which differs from the 1
// of a failed run.
return isSuccess switch { null => 2, true => 0, false => 1 };

static int ParseNumber(string text) => int.Parse(text, CultureInfo.InvariantCulture);
