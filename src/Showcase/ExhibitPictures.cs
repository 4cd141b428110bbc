using Engine.Desktop;

namespace Showcase;

/// <summary>Saves pictures of exhibits, each after the time that it needs.</summary>
internal static class ExhibitPictures
{
    public static void TakeOne(Exhibit? exhibit, string file, Vector2 size) =>
        Take([(exhibit ?? throw new FormatException("--picture needs the name of an exhibit."), file)], size);

    public static void TakeAll(IEnumerable<Exhibit> exhibits, string folder, Vector2 size) => Take(
        exhibits.Select(exhibit => (exhibit, Path.Combine(folder, $"{exhibit.Group}-{exhibit.Name}.png"))),
        size);

    /// <exception cref="WindowException">Errors were logged, or a picture is empty.</exception>
    private static void Take(IEnumerable<(Exhibit Exhibit, string File)> pictures, Vector2 size)
    {
        using var loop = new GameLoop(DesktopProgram.VirtualStart);
        using var window = new GameWindow(loop, "Holmward Showcase", size, isHidden: true);

        // Created in advance, so that the world is blurred as soon as a window opens.
        loop.Module<WorldFocus>();
        var errors = new List<string>();
        var shown = "";
        var file = "";
        var isWanted = false;
        var isReady = false;
        window.WantsPicture = () => isWanted;
        window.Drawn += () =>
        {
            if (isReady && !GameWindow.SavePicture(file))
                errors.Add($"{shown}: the picture is empty");
        };
        Log.Written += NoteError;
        foreach (var (exhibit, target) in pictures)
        {
            shown = exhibit.Name;
            file = target;
            exhibit.Open(loop.Stage);
            loop.RunVirtual(exhibit.PictureAfter);
            isWanted = true;
            loop.RunVirtual(1 / 30.0);

            // The first frame has requested simplified meshes.
            LevelsOfDetail.Finish();
            isReady = true;
            loop.RunVirtual(1 / 30.0);
            isWanted = isReady = false;
            Console.WriteLine(file);
        }

        Log.Written -= NoteError;
        if (errors.Count > 0)
            throw new WindowException($"Some exhibits have errors: {string.Join("; ", errors)}");

        void NoteError(LogRecord record)
        {
            if (record.Level >= LogLevel.Error)
                errors.Add($"{shown}: {record.Text}");
        }
    }
}
