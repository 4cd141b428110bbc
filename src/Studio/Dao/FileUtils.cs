/*
 * Creates missing folders before it writes a file and deletes files only if they exist, and lets
 * errors such as a full disk reach the caller.
 */
using System.Text;

namespace Dao;

public static class FileUtils
{
    /// <summary>Creates the folder of the file. Returns false if the path has none.</summary>
    public static bool CreateDirectory(string path)
    {
        // A bare name such as "a.txt" has an empty folder name and a root has null, so both return
        // false, and the write methods then write nothing.
        if (Path.GetDirectoryName(path) is not { Length: > 0 } folder)
            return false;

        Directory.CreateDirectory(folder);
        return true;
    }

    public static bool WriteAllBytes(string path, byte[] bytes)
    {
        if (!CreateDirectory(path))
            return false;

        File.WriteAllBytes(path, bytes);
        return true;
    }

    public static bool WriteAllText(string path, string text) => WriteAllBytes(path, Encoding.UTF8.GetBytes(text));

    public static bool DeleteIfExists(string path)
    {
        if (!File.Exists(path))
            return false;

        File.Delete(path);
        return true;
    }
}
