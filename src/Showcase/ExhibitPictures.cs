/*
 * Renders exhibits in a hidden window on virtual time and saves one file for each. TakeOne and
 * TakeAll only choose the targets; Take opens the exhibits one after another in the same loop. The
 * handlers for drawing and logging share its local variables, so the flags decide which drawn
 * frame is saved.
 */
using Engine.Desktop;

namespace Showcase;

/// <summary>Saves pictures of exhibits, each after the time that it needs.</summary>
internal static class ExhibitPictures
{
    public static void TakeOne(Exhibit? exhibit, string file, Vector2 size)
    {
        if (exhibit is null)
            throw new FormatException("--picture needs the name of an exhibit.");

        Take([(exhibit, file)], size);
    }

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
        var exhibitName = "";
        var file = "";
        var isPictureWanted = false;
        var isPictureReady = false;

        // Nothing needs to be drawn while an exhibit runs up to its picture time, so the window
        // asks for frames only around the picture.
        window.IsFrameNeeded = () => isPictureWanted;
        window.Drawn += () =>
        {
            if (isPictureReady && !Screenshot.Save(file))
                errors.Add($"{exhibitName}: the picture is empty");
        };
        Log.Written += NoteError;

        foreach (var (exhibit, target) in pictures)
        {
            // Name and file are set before Open, so that errors logged during loading are reported
            // under the right exhibit.
            exhibitName = exhibit.Name;
            file = target;
            exhibit.Open(loop.Stage);
            loop.RunVirtual(exhibit.PictureAfter);
            isPictureWanted = true;
            loop.RunVirtual(1 / 30.0);

            // The first frame has requested simplified meshes.
            LevelsOfDetail.WaitForAll();
            isPictureReady = true;
            loop.RunVirtual(1 / 30.0);
            isPictureReady = false;
            isPictureWanted = false;
            Console.WriteLine(file);
        }

        Log.Written -= NoteError;
        // Errors are collected over the whole run, so an exhibit that logs one doesn't keep the
        // later pictures from being taken.
        if (errors.Count > 0)
            throw new WindowException($"Some exhibits have errors: {string.Join("; ", errors)}");

        void NoteError(LogRecord record)
        {
            if (record.Level >= LogLevel.Error)
                errors.Add($"{exhibitName}: {record.Text}");
        }
    }
}
