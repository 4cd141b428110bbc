/*
 * Reads the command line and then does one job: it lists the exhibits, measures one, saves one or
 * several pictures, or opens an exhibit to play. The option callbacks only fill the variables at
 * the top, and the delegate given to DesktopProgram.Run reads them, so the options must have been
 * parsed before that delegate runs. Headless play opens the exhibit directly and puts its steps on
 * the stage's timers, while other play goes through Browser.
 */
using Engine.Desktop;
using Showcase;

string? pictureFile = null;
var measuredFrames = 0;
var wantsList = false;
string[] steps = [];
var options = new ProgramOptions()
    .With(new ProgramOption("--list", "", "List all exhibits", _ => wantsList = true))
    .With(new ProgramOption("--language", "NAME", "Show the screens in this language, such as German",
        text => ExhibitCatalog.Language = text))
    .With(new ProgramOption("--picture", "FILE", "Save a picture of the exhibit and quit", text => pictureFile = text))
    .With(new ProgramOption("--measure", "N", "Draw N frames of the exhibit and print the time per frame",
        text => measuredFrames = ParseFrameCount(text)))
    .With(new ProgramOption("--steps", "A,B", "With --headless: play these steps of the exhibit",
        text => steps = text.Split(',')));
return DesktopProgram.Run(options, args, "showcase [EXHIBIT]... [OPTION]...", () =>
{
    // Without words this stays null, and only Play replaces null with the first exhibit of the
    // catalog. If several job options are given, the first matching branch wins: the list, then
    // measuring, then the single picture.
    var exhibit = options.Words.Count > 0 ? ExhibitCatalog.Get(options.Words[0]) : null;
    if (wantsList)
        ExhibitCatalog.Print();
    else if (measuredFrames > 0)
        ExhibitSpeed.Measure(exhibit, measuredFrames, options.Size);
    else if (pictureFile is not null)
        ExhibitPictures.TakeOne(exhibit, pictureFile, options.Size);
    else if (options.PicturesFolder is { } folder && options.Words.Count != 1)
        ExhibitPictures.TakeAll(GetChosenExhibits(), folder, options.Size);
    else
        DesktopProgram.Play(options, "Holmward Showcase", loop => Open(loop.Stage, exhibit ?? ExhibitCatalog.All()[0]));
});

// Without any names, all exhibits are chosen.
IEnumerable<Exhibit> GetChosenExhibits() =>
    options.Words.Count > 0 ? options.Words.Select(ExhibitCatalog.Get) : ExhibitCatalog.All();

// Zero, negative numbers and text that isn't a whole number are rejected, so 0 in measuredFrames
// can only mean that nothing is to be measured.
static int ParseFrameCount(string text) => int.TryParse(text, out var count) && count > 0
    ? count
    : throw new FormatException("--measure needs a number of frames.");

void Open(Stage stage, Exhibit exhibit)
{
    if (options.IsHeadless)
    {
        exhibit.Open(stage);
        ScheduleSteps(stage, exhibit);
    }
    else
    {
        Browser.Open(stage, exhibit);
    }
}

// Schedules the given steps one after the other, so that a series of pictures shows them.
void ScheduleSteps(Stage stage, Exhibit exhibit)
{
    // Each step waits for the lengths of those before it: if the first takes 0.3 seconds, it runs
    // at 0.3 and the second at 0.6.
    var start = 0.3;
    foreach (var name in steps)
    {
        // An unknown name fails here, while the steps are being scheduled, and not later in a
        // timer.
        var step = exhibit.Steps().FirstOrDefault(step => step.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
            ?? throw new FormatException($"{exhibit.Name} has no step '{name}'; {DescribeSteps(exhibit)}.");
        // Looks the step up again when the timer fires, so the action comes from a fresh call of
        // Steps().
        stage.Loop.Timers.After(start, () => exhibit.Steps().First(candidate => candidate.Name == step.Name).Do());
        start += step.Seconds;
    }
}

static string DescribeSteps(Exhibit exhibit)
{
    var names = exhibit.Steps().Select(static step => step.Name).ToArray();
    return names.Length > 0 ? $"available steps: {string.Join(", ", names)}" : "the exhibit has no steps";
}
