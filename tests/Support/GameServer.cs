using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Support;

/// <summary>
/// Simulates the online server in the way that its public client expects: accounts, and one stored object for each of them.
/// </summary>
internal sealed class GameServer : IDisposable
{
    private readonly LoopbackServer _server;
    private const long FarAway = 2000000000;

    private readonly Dictionary<string, string> _accounts = [];
    private int _sessions;
    private int _forgotten;

    public GameServer() => _server = new LoopbackServer(Answer);

    public string Address => _server.Address;

    /// <summary>Stored objects by account.</summary>
    public Dictionary<string, string> Objects { get; } = [];

    public int Writes { get; private set; }

    public int Logouts { get; private set; }

    /// <summary>If set, the status and text that every request receives.</summary>
    public (int, string)? Trouble { get; set; }

    /// <summary>Whether written objects are stored, but the client receives an error.</summary>
    public bool LosesReceipts { get; set; }

    /// <summary>When new sessions expire, in seconds since 1970. Renewed ones don't.</summary>
    public long SessionEnd { get; set; } = FarAway;

    /// <summary>Devices and profiles with their accounts.</summary>
    public string Accounts => string.Join(' ', _accounts.Select(static pair => $"{pair.Key}={pair.Value}").Order());

    public void Sleep() => _server.Sleep();

    public void Awake() => _server.Awake();

    /// <param name="coming">Number of future sessions that are rejected as well.</param>
    public void ForgetSessions(int coming = 0) => _forgotten = _sessions + coming;

    public void Know(string id, string account) => _accounts[id] = account;

    public void Dispose() => _server.Dispose();

    private static string Encode(string text) =>
        Convert.ToBase64String(Encoding.UTF8.GetBytes(text)).TrimEnd('=').Replace('+', '-').Replace('/', '_');

    private static JObject Decode(string token)
    {
        var middle = token.Split('.')[1].Replace('-', '+').Replace('_', '/');
        return JObject.Parse(Encoding.UTF8.GetString(
            Convert.FromBase64String(middle.PadRight((middle.Length + 3) / 4 * 4, '='))));
    }

    private (int, string) SignedIn(string account, long end)
    {
        _sessions++;
        return (200, $$"""{"created":false,"token":"{{Token(end)}}","refresh_token":"{{Token(FarAway)}}"}""");

        string Token(long until) => $"h.{Encode(
            $$"""{"uid":"{{account}}","usn":"{{account}}","exp":{{until}},"number":{{_sessions}}}""")}.s";
    }

    private (int, string) Answer(LoopbackServer.Request request)
    {
        if (Trouble is { } trouble)
            return trouble;

        var path = request.Path.Split('?')[0];
        if (path.Contains("/authenticate/"))
            return Authenticate((string)JObject.Parse(request.Body)["id"]!, request.Path.Contains("create=true"));
        if (path == "/v2/account/session/refresh")
            return SignedIn((string)Decode((string)JObject.Parse(request.Body)["token"]!)["uid"]!, FarAway);

        var session = Decode(request.Authorization);
        if ((int)session["number"]! <= _forgotten)
            return (401, """{"message":"Auth token invalid","code":16}""");

        var account = (string)session["uid"]!;
        switch (path)
        {
            case "/v2/account/link/custom" or "/v2/account/link/device":
                return _accounts.TryAdd((string)JObject.Parse(request.Body)["id"]!, account) ? (200, "{}") : (409, "{}");
            case "/v2/account/unlink/device":
                var device = (string)JObject.Parse(request.Body)["id"]!;
                return _accounts.GetValueOrDefault(device) == account && _accounts.Remove(device) ? (200, "{}") : (403, "{}");
            case "/v2/session/logout":
                Logouts++;
                return (200, "{}");
            case "/v2/storage" when request.Method == "PUT":
                var write = JObject.Parse(request.Body)["objects"]![0]!;
                var known = (string?)write["version"] ?? "";
                if (known.Length > 0 && known != VersionOf(account))
                    return (400, """{"message":"Storage write rejected - version check failed.","code":3}""");

                Writes++;
                Objects[account] = (string)write["value"]!;
                if (LosesReceipts)
                    return (502, "");

                return (200, $$"""{"acks":[{"collection":"Saves","key":"Save","version":"{{VersionOf(account)}}"}]}""");
            case "/v2/storage":
                return (200, new JObject
                {
                    ["objects"] = new JArray(Objects.TryGetValue(account, out var value)
                        ? [new JObject { ["collection"] = "Saves", ["key"] = "Save", ["value"] = value,
                            ["version"] = VersionOf(account) }]
                        : Array.Empty<object>()),
                }.ToString());
            default:
                return (200, "{}");
        }
    }

    private string VersionOf(string account) => Objects.TryGetValue(account, out var value)
        ? Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(value)))
        : "*";

    private (int, string) Authenticate(string id, bool create)
    {
        if (!_accounts.ContainsKey(id) && create)
            _accounts[id] = "new";
        return _accounts.TryGetValue(id, out var account)
            ? SignedIn(account, SessionEnd)
            : (404, """{"message":"not found","code":5}""");
    }
}
