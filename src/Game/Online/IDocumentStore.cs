using Engine.Net;

namespace Game.Online;

/// <summary>Keeps JSON documents by area and id. Failures are answers, too.</summary>
public interface IDocumentStore
{
    Task<HttpAnswer> Put(string area, string id, string json);

    /// <returns>The text "null" if there is no such document.</returns>
    Task<HttpAnswer> Get(string area, string id);

    /// <returns>An object with the ids as its members.</returns>
    Task<HttpAnswer> List(string area);
}

/// <summary>Speaks to a database that is read and written by address.</summary>
public sealed class RemoteDocumentStore(string address, Http http) : IDocumentStore
{
    public Task<HttpAnswer> Put(string area, string id, string json) => http.Put(AddressOf(area, id), json);

    public Task<HttpAnswer> Get(string area, string id) => http.Get(AddressOf(area, id));

    public Task<HttpAnswer> List(string area) => http.Get($"{address}/{area}/.json?shallow=true");

    private string AddressOf(string area, string id) => $"{address}/{area}/{Uri.EscapeDataString(id)}.json";
}
