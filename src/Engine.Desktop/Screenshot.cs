using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Saves what the window shows.</summary>
public static class Screenshot
{
    /// <returns>Whether it shows more than the sky.</returns>
    public static bool Save(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        var image = Raylib.LoadImageFromScreen();
        var isSaved = Raylib.ExportImage(image, file);
        var hasContent = HasContent(image);
        Raylib.UnloadImage(image);
        return isSaved ? hasContent : throw new IOException($"The picture {file} can't be written.");
    }

    /// <summary>Whether an image shows more than the sky, which has the same colour in each row.</summary>
    private static unsafe bool HasContent(Raylib_cs.Image image)
    {
        for (var row = 0; row < image.Height; row++)
        {
            var pixels = new ReadOnlySpan<uint>((uint*)image.Data + row * image.Width, image.Width);
            if (pixels.ContainsAnyExcept(pixels[0]))
                return true;
        }

        return false;
    }
}
