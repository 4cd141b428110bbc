using Engine.Net;

namespace Game.Online;

/// <summary>Stores JSON documents by area and id. Errors are returned in the answer instead of thrown.</summary>
public interface IDocumentStore
{
    Task<HttpAnswer> Put(string area, string id, string json);

    /// <returns>The text "null" if the document doesn't exist.</returns>
    Task<HttpAnswer> Get(string area, string id);

    /// <returns>A JSON object with the ids as member names.</returns>
    Task<HttpAnswer> List(string area);
}

/// <summary>Stores documents in an online database, in which each has its own URL.</summary>
public sealed class RemoteDocumentStore(string address, Http http) : IDocumentStore
{
    public Task<HttpAnswer> Put(string area, string id, string json) => http.Put(AddressOf(area, id), json);

    public Task<HttpAnswer> Get(string area, string id) => http.Get(AddressOf(area, id));

    public Task<HttpAnswer> List(string area) => http.Get($"{address}/{area}/.json?shallow=true");

    private string AddressOf(string area, string id) => $"{address}/{area}/{Uri.EscapeDataString(id)}.json";
}
