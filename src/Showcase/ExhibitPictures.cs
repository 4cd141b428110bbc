using System.Numerics;
using Engine.Desktop;
using Engine.Loop;

namespace Showcase;

/// <summary>Draws exhibits into files, each at the moment that it names as worth a picture.</summary>
internal static class ExhibitPictures
{
    public static void TakeOne(Exhibit? exhibit, string file, Vector2 size) =>
        Take([(exhibit ?? throw new FormatException("--picture needs the name of an exhibit."), file)], size);

    public static void TakeAll(string folder, Vector2 size) => Take(
        ExhibitCatalog.All().Select(exhibit => (exhibit, Path.Combine(folder, $"{exhibit.Group}-{exhibit.Name}.png"))),
        size);

    private static void Take(IEnumerable<(Exhibit Exhibit, string File)> pictures, Vector2 size)
    {
        using var loop = new GameLoop(DesktopProgram.VirtualStart);
        using var window = new GameWindow(loop, "Holmward Showcase", size, isHidden: true);
        var isWanted = false;
        window.WantsPicture = () => isWanted;
        string? file = null;
        window.Drawn += () => GameWindow.SavePicture(file!);
        foreach (var (exhibit, target) in pictures)
        {
            exhibit.Open(loop.Stage);
            loop.RunVirtual(exhibit.PictureAfter);
            (file, isWanted) = (target, true);
            loop.RunVirtual(1 / 30.0);
            isWanted = false;
            Console.WriteLine(file);
        }
    }
}
