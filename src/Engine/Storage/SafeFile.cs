namespace Engine.Storage;

/// <summary>Writes that survive a crash at any moment, and room for files that nobody can read.</summary>
public static class SafeFile
{
    /// <summary>Replaces the file in one step: whoever reads it finds the old content or the new, never half.</summary>
    /// <param name="toDisk">Wait until the disk has it, so that it also survives a power cut.</param>
    public static void Write(string path, ReadOnlySpan<byte> content, bool toDisk = true)
    {
        var unfinished = path + ".tmp";
        WriteHere(unfinished, content, toDisk);
        Replace(unfinished, path);
    }

    /// <summary>Writes the file where it stands: for one that nobody reads before it gets its real name.</summary>
    public static void WriteHere(string path, ReadOnlySpan<byte> content, bool toDisk = true)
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
            // On a full disk the half would take the room of the next one.
            file.SetLength(0);
            throw;
        }
    }

    /// <summary>Gives a file the name of another, which goes.</summary>
    public static void Replace(string path, string replaced)
    {
        // Some platforms refuse to replace what is marked as read-only, others don't look.
        if (File.Exists(replaced) && File.GetAttributes(replaced).HasFlag(FileAttributes.ReadOnly))
            File.SetAttributes(replaced, FileAttributes.Normal);
        File.Move(path, replaced, overwrite: true);
    }

    /// <summary>Renames a file that shall stay: "game" becomes "game.damaged", the next one "game.damaged-2".</summary>
    /// <returns>The new path; null if there was no such file.</returns>
    public static string? SetAside(string path, string word = "damaged")
    {
        if (!File.Exists(path))
            return null;
        var aside = $"{path}.{word}";
        for (var number = 2; Path.Exists(aside); number++)
            aside = $"{path}.{word}-{number}";
        File.Move(path, aside);
        return aside;
    }
}
