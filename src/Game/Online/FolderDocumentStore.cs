using System.Text;
using Engine.Net;
using Newtonsoft.Json;

namespace Game.Online;

/// <summary>
/// Stores documents on this computer if no database is configured. Players can then find and send them themselves.
/// </summary>
public sealed class FolderDocumentStore(DataFolder dataFolder) : IDocumentStore
{
    private const string Extension = ".json";

    public Task<HttpAnswer> Put(string area, string id, string json) => CreateAnswer(() =>
    {
        SafeFile.Write(PathOf(area, id), Encoding.UTF8.GetBytes(json));
        return json;
    });

    public Task<HttpAnswer> Get(string area, string id) => CreateAnswer(() =>
        File.Exists(PathOf(area, id)) ? File.ReadAllText(PathOf(area, id)) : "null");

    public Task<HttpAnswer> List(string area) => CreateAnswer(() =>
    {
        var path = dataFolder.Combine(area);
        string[] files = Directory.Exists(path) ? Directory.GetFiles(path, "*" + Extension) : [];
        return JsonConvert.SerializeObject(files.ToDictionary(
            static file => Uri.UnescapeDataString(Path.GetFileNameWithoutExtension(file)), static _ => true));
    });

    private static Task<HttpAnswer> CreateAnswer(Func<string> getText)
    {
        try
        {
            return Task.FromResult(new HttpAnswer(200, getText()));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return Task.FromResult(new HttpAnswer(0, "", exception.Message));
        }
    }

    /// <summary>The id is escaped, so that it can't point outside the folder.</summary>
    private string PathOf(string area, string id) =>
        dataFolder.Combine(Path.Combine(area, Uri.EscapeDataString(id) + Extension));
}
