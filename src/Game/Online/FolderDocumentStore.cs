using System.Text;
using Engine.Net;
using Newtonsoft.Json;

namespace Game.Online;

/// <summary>Without a database copies stay on this machine, where the player can find and send them himself.</summary>
public sealed class FolderDocumentStore(DataFolder folder) : IDocumentStore
{
    private const string Ending = ".json";

    public Task<HttpAnswer> Put(string area, string id, string json) => Answer(() =>
    {
        SafeFile.Write(PathOf(area, id), Encoding.UTF8.GetBytes(json));
        return json;
    });

    public Task<HttpAnswer> Get(string area, string id) => Answer(() =>
        File.Exists(PathOf(area, id)) ? File.ReadAllText(PathOf(area, id)) : "null");

    public Task<HttpAnswer> List(string area) => Answer(() =>
    {
        var path = folder.Combine(area);
        string[] files = Directory.Exists(path) ? Directory.GetFiles(path, "*" + Ending) : [];
        return JsonConvert.SerializeObject(files.ToDictionary(
            static file => Uri.UnescapeDataString(Path.GetFileNameWithoutExtension(file)), static _ => true));
    });

    private static Task<HttpAnswer> Answer(Func<string> work)
    {
        try
        {
            return Task.FromResult(new HttpAnswer(200, work()));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return Task.FromResult(new HttpAnswer(0, "", exception.Message));
        }
    }

    /// <summary>Escaped, an id can't lead out of its folder.</summary>
    private string PathOf(string area, string id) =>
        folder.Combine(Path.Combine(area, Uri.EscapeDataString(id) + Ending));
}
