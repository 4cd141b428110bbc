using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Support;

/// <summary>
/// Simulates the online server in the way that its public client expects: accounts, and one stored object for each of them.
/// </summary>
internal sealed class GameServer : IDisposable
{
    /// <summary>A time in the year 2033, in seconds since 1970.</summary>
    private const long FarAway = 2000000000;

    private readonly LoopbackServer _server;
    private readonly Dictionary<string, string> _accounts = [];
    private int _lastSession;
    private int _lastForgottenSession;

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

    public void HoldAnswers() => _server.HoldAnswers();

    public void SendAnswers() => _server.SendAnswers();

    /// <param name="futureSessions">Number of future sessions that are rejected as well.</param>
    public void ForgetSessions(int futureSessions = 0) => _lastForgottenSession = _lastSession + futureSessions;

    /// <param name="id">Of a device or a profile.</param>
    public void AddAccount(string id, string account) => _accounts[id] = account;

    public void Dispose() => _server.Dispose();

    /// <summary>Reads the payload of a token, which is in its second part and encoded for use in URLs.</summary>
    private static JObject ReadToken(string token)
    {
        var payload = token.Split('.')[1].Replace('-', '+').Replace('_', '/');
        var padded = payload.PadRight((payload.Length + 3) / 4 * 4, '=');
        return JObject.Parse(Encoding.UTF8.GetString(Convert.FromBase64String(padded)));
    }

    private (int, string) StartSession(string account, long end)
    {
        _lastSession++;
        return (200, $$"""{"created":false,"token":"{{CreateToken(end)}}","refresh_token":"{{CreateToken(FarAway)}}"}""");

        string CreateToken(long expires)
        {
            var payload = $$"""{"uid":"{{account}}","usn":"{{account}}","exp":{{expires}},"number":{{_lastSession}}}""";
            var encoded = Convert.ToBase64String(Encoding.UTF8.GetBytes(payload));
            return $"h.{encoded.TrimEnd('=').Replace('+', '-').Replace('/', '_')}.s";
        }
    }

    private (int, string) Answer(LoopbackServer.Request request)
    {
        if (Trouble is { } trouble)
            return trouble;

        var path = request.Path.Split('?')[0];
        if (path.Contains("/authenticate/"))
            return Authenticate(ReadId(request), request.Path.Contains("create=true"));

        if (path == "/v2/account/session/refresh")
        {
            var expired = ReadToken((string)JObject.Parse(request.Body)["token"]!);
            return StartSession((string)expired["uid"]!, FarAway);
        }

        var session = ReadToken(request.Authorization);
        if ((int)session["number"]! <= _lastForgottenSession)
            return (401, """{"message":"Auth token invalid","code":16}""");

        var account = (string)session["uid"]!;
        switch (path)
        {
            case "/v2/account/link/custom" or "/v2/account/link/device":
                return _accounts.TryAdd(ReadId(request), account) ? (200, "{}") : (409, "{}");
            case "/v2/account/unlink/device":
                var device = ReadId(request);
                return _accounts.GetValueOrDefault(device) == account && _accounts.Remove(device) ? (200, "{}") : (403, "{}");
            case "/v2/session/logout":
                Logouts++;
                return (200, "{}");
            case "/v2/storage" when request.Method == "PUT":
                return Write(account, JObject.Parse(request.Body)["objects"]![0]!);
            case "/v2/storage":
                return Read(account);
            default:
                return (200, "{}");
        }
    }

    private static string ReadId(LoopbackServer.Request request) => (string)JObject.Parse(request.Body)["id"]!;

    private (int, string) Write(string account, JToken content)
    {
        // A client that has read an object before only replaces that version of it.
        var expectedVersion = (string?)content["version"] ?? "";
        if (expectedVersion.Length > 0 && expectedVersion != VersionOf(account))
            return (400, """{"message":"Storage write rejected - version check failed.","code":3}""");

        Writes++;
        Objects[account] = (string)content["value"]!;
        if (LosesReceipts)
            return (502, "");

        return (200, $$"""{"acks":[{"collection":"Saves","key":"Save","version":"{{VersionOf(account)}}"}]}""");
    }

    private (int, string) Read(string account)
    {
        var objects = new JArray();
        if (Objects.TryGetValue(account, out var value))
        {
            objects.Add(new JObject
            {
                ["collection"] = "Saves",
                ["key"] = "Save",
                ["value"] = value,
                ["version"] = VersionOf(account),
            });
        }

        return (200, new JObject { ["objects"] = objects }.ToString());
    }

    private string VersionOf(string account) => Objects.TryGetValue(account, out var value)
        ? Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(value)))
        : "*";

    private (int, string) Authenticate(string id, bool createsAccount)
    {
        if (!_accounts.ContainsKey(id) && createsAccount)
            _accounts[id] = "new";
        return _accounts.TryGetValue(id, out var account)
            ? StartSession(account, SessionEnd)
            : (404, """{"message":"not found","code":5}""");
    }
}
