using Engine.Desktop;
using Engine.Scenes;
using Showcase;

string? picture = null;
var wantsList = false;
var options = new ProgramOptions()
    .With(new ProgramOption("--list", "", "List all exhibits", _ => wantsList = true))
    .With(new ProgramOption("--picture", "FILE", "Draw one exhibit into this file and end", text => picture = text));
return DesktopProgram.Run(options, args, "showcase [EXHIBIT] [OPTION]...", () =>
{
    var chosen = options.Words.Count > 0 ? ExhibitCatalog.Get(options.Words[0]) : null;
    if (wantsList)
        ExhibitCatalog.Print();
    else if (picture is not null)
        ExhibitPictures.TakeOne(chosen, picture, options.Size);
    else if (options.PicturesFolder is { } folder && chosen is null)
        ExhibitPictures.TakeAll(folder, options.Size);
    else
        DesktopProgram.Play(options, "Holmward Showcase", loop => Open(loop.Stage, chosen ?? ExhibitCatalog.All()[0]));
});

void Open(Stage stage, Exhibit exhibit)
{
    if (options.IsHeadless)
        exhibit.Open(stage);
    else
        Browser.Open(stage, exhibit);
}
