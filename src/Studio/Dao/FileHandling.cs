namespace Dao;

/// <summary>Writes and deletes files that the game can do without: errors are logged instead of thrown.</summary>
public static class FileHandling
{
    public static void CreateDirectoryIfDoesntExistAndWriteAllText(string filename, string contents) =>
        Try(() => FileUtils.WriteAllText(filename, contents));

    public static void DeleteIfExists(string path) => Try(() => FileUtils.DeleteIfExists(path));

    private static void Try(Action change)
    {
        try
        {
            change();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error(exception.Message);
        }
    }
}
