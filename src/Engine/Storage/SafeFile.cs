using Engine.Loop;

namespace Engine.Storage;

/// <summary>
/// Replaces files in such a way that a crash never leaves a partly written one, and renames files to keep them.
/// </summary>
public static class SafeFile
{
    private const int MaxAttempts = 10;
    private const int MillisecondsBetweenAttempts = 50;

    /// <summary>Replaces the file in one step, so that it always has either the old or the new content.</summary>
    /// <param name="toDisk">Waits until the content is on the disk, so that it also survives a power failure.</param>
    public static void Write(string path, ReadOnlySpan<byte> content, bool toDisk = true)
    {
        var temporaryPath = path + ".tmp";
        WriteInPlace(temporaryPath, content, toDisk);
        Replace(temporaryPath, path);
    }

    /// <summary>Overwrites the file in place. For temporary files, which are renamed when they are complete.</summary>
    public static void WriteInPlace(string path, ReadOnlySpan<byte> content, bool toDisk = true)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
        try
        {
            file.Write(content);
            file.Flush(toDisk);
        }
        catch (IOException)
        {
            // On a full disk, the incomplete file would take the space that the next attempt needs.
            file.SetLength(0);
            throw;
        }
    }

    /// <summary>Renames a file. A file that already has this name is replaced.</summary>
    public static void Replace(string path, string newPath)
    {
        // Windows refuses to replace a read-only file.
        if (File.Exists(newPath) && File.GetAttributes(newPath).HasFlag(FileAttributes.ReadOnly))
            File.SetAttributes(newPath, FileAttributes.Normal);

        // Windows also refuses while another program reads one of the files. Virus scanners do so for a moment.
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                File.Move(path, newPath, overwrite: true);
                return;
            }
            catch (Exception exception) when (attempt < MaxAttempts
                && exception is IOException or UnauthorizedAccessException)
            {
                Background.WaitFor(Task.Delay(MillisecondsBetweenAttempts));
            }
        }
    }

    /// <summary>Renames a file to keep it: "game" becomes "game.damaged", and the next one "game.damaged-2".</summary>
    /// <returns>The new path, or null if the file doesn't exist.</returns>
    public static string? SetAside(string path, string suffix = "damaged")
    {
        if (!File.Exists(path))
            return null;

        var movedPath = $"{path}.{suffix}";
        for (var number = 2; Path.Exists(movedPath); number++)
            movedPath = $"{path}.{suffix}-{number}";
        File.Move(path, movedPath);
        return movedPath;
    }
}
