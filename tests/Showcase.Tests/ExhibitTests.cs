using Engine.Logging;
using Engine.Loop;

namespace Showcase.Tests;

/// <summary>Every exhibit is built and its steps are run, without a window, and nothing may go wrong in the log.</summary>
public sealed class ExhibitTests
{
    public static TheoryData<string> Names => [.. ExhibitCatalog.All().Select(exhibit => exhibit.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Exhibit_plays_without_trouble(string name)
    {
        var exhibit = ExhibitCatalog.All().Single(candidate => candidate.Name == name);
        var troubles = new List<string>();
        void Collect(LogRecord record)
        {
            if (record.Level >= LogLevel.Warning)
                troubles.Add($"{record.Text}\n{record.StackTrace}");
        }

        using var loop = new GameLoop(new DateTime(2030, 6, 1, 12, 0, 0, DateTimeKind.Utc));
        Log.Written += Collect;
        try
        {
            loop.Stage.Catalog.Add(name, exhibit.Build);
            loop.Stage.Load(name);
            loop.RunVirtual(exhibit.PictureAfter);
            foreach (var step in exhibit.Steps())
            {
                step.Do();
                loop.RunVirtual(step.Seconds);
            }
        }
        finally
        {
            Log.Written -= Collect;
        }

        Assert.Empty(troubles);
    }
}
