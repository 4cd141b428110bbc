using Engine.Desktop.Ui;
using Engine.Logging;
using Engine.Loop;
using Engine.Ui;
using Engine.Ui.Texts;

namespace Showcase.Tests;

/// <summary>Every exhibit is built and its steps are run, without a window, nothing may go wrong in the log and no text be cut.</summary>
public sealed class ExhibitTests
{
    public static TheoryData<string> Names => [.. ExhibitCatalog.All().Select(exhibit => exhibit.Name)];

    public static TheoryData<string> Screens =>
        [.. ExhibitCatalog.All().Where(exhibit => exhibit.Group == "Screens").Select(exhibit => exhibit.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Exhibit_plays_without_trouble(string name) => Play(name, "English");

    [Theory]
    [MemberData(nameof(Screens))]
    public void German_texts_have_room_too(string name) => Play(name, "German");

    private static void Play(string name, string language)
    {
        ExhibitCatalog.Language = language;
        var exhibit = ExhibitCatalog.All().Single(candidate => candidate.Name == name);
        var troubles = new List<string>();
        void Collect(LogRecord record)
        {
            if (record.Level >= LogLevel.Warning)
                troubles.Add($"{record.Text}\n{record.StackTrace}");
        }

        using var loop = new GameLoop(new DateTime(2030, 6, 1, 12, 0, 0, DateTimeKind.Utc));
        loop.Module<Fonts>().Metrics = new FontLibrary();
        Log.Written += Collect;
        try
        {
            loop.Stage.Catalog.Add(name, exhibit.Build);
            loop.Stage.Load(name);
            loop.RunVirtual(exhibit.PictureAfter);
            FindCutTexts("at first");
            foreach (var step in exhibit.Steps())
            {
                step.Do();
                loop.RunVirtual(step.Seconds);
                FindCutTexts(step.Name);
            }
        }
        finally
        {
            Log.Written -= Collect;
        }

        Assert.Empty(troubles);

        void FindCutTexts(string when)
        {
            foreach (var text in loop.Stage.FindAll<Text>())
            {
                if (text.IsCut && text.Object.GetInParents<TextInput>() is null)
                    troubles.Add($"{when}, '{text.Value}' has too little room");
            }
        }
    }
}
