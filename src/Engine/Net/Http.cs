using System.Net;
using System.Net.Http.Headers;
using System.Text;
using Engine.Loop;

namespace Engine.Net;

/// <param name="Status">The answer's status; 0 if none came.</param>
/// <param name="Error">Why none came, or empty.</param>
public readonly record struct HttpAnswer(int Status, string Text, string Error = "")
{
    public bool IsOk => Status is >= 200 and < 300;
}

/// <summary>
/// Requests whose answers arrive on the loop. They never throw: a server that is down, slow or talks nonsense is an
/// answer too. Virtual time stands still until an answer is there.
/// </summary>
public sealed class Http : LoopModule
{
    private const int LargestAnswer = 32 << 20;
    private const int MostRedirects = 5;

    private readonly HttpClient _client = CreateClient();

    public Task<HttpAnswer> Get(string address, double timeOut = 5) => Send(HttpMethod.Get, address, null, timeOut);

    public Task<HttpAnswer> Put(string address, string json, double timeOut = 5) =>
        Send(HttpMethod.Put, address, json, timeOut);

    public Task<HttpAnswer> Post(string address, string json, double timeOut = 5) =>
        Send(HttpMethod.Post, address, json, timeOut);

    /// <summary>
    /// For libraries that ask and wait by themselves. It follows nobody elsewhere: a redirected request would take the keys
    /// and what it carries along.
    /// </summary>
    public static HttpClient CreateClient() =>
        new(new SocketsHttpHandler { ConnectTimeout = TimeSpan.FromSeconds(5), AllowAutoRedirect = false })
        {
            MaxResponseContentBufferSize = LargestAnswer,
            Timeout = Timeout.InfiniteTimeSpan,
        };

    /// <summary>Only this machine is spoken to in the clear.</summary>
    public static bool IsAllowed(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && (uri.Scheme == Uri.UriSchemeHttps || (uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback));

    protected override void OnClosed() => _client.Dispose();

    private static string? GetRedirect(HttpResponseMessage response) =>
        (int)response.StatusCode is 301 or 302 or 303 or 307 or 308 && response.Headers.Location is { } location
            ? new Uri(response.RequestMessage!.RequestUri!, location).AbsoluteUri
            : null;

    private async Task<HttpAnswer> Send(HttpMethod method, string address, string? json, double timeOut)
    {
        if (!IsAllowed(address))
            return new HttpAnswer(0, "", "the address is no https address");
        using var wait = Loop.AwaitOutsideWork();
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(timeOut));
        try
        {
            for (var redirects = 0; ; redirects++)
            {
                using var request = new HttpRequestMessage(method, address);
                if (json is not null)
                {
                    request.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(json));
                    request.Content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
                }

                using var response = await _client.SendAsync(request, patience.Token);
                // Only questions that carry nothing are asked again elsewhere.
                if (method != HttpMethod.Get || redirects == MostRedirects || GetRedirect(response) is not { } elsewhere)
                    return new HttpAnswer((int)response.StatusCode, await response.Content.ReadAsStringAsync(patience.Token));
                if (!IsAllowed(elsewhere))
                    return new HttpAnswer((int)response.StatusCode, "", "it leads to an address that is no https address");
                address = elsewhere;
            }
        }
        catch (Exception exception) when (exception is HttpRequestException or OperationCanceledException
            or WebException or InvalidOperationException)
        {
            return new HttpAnswer(0, "", patience.IsCancellationRequested ? "no answer in time" : exception.Message);
        }
    }
}
