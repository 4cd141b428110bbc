using System.Net;
using System.Net.Http.Headers;
using System.Text;
using Engine.Loop;

namespace Engine.Net;

/// <param name="Status">The HTTP status code, or 0 if there was no response.</param>
/// <param name="Error">Why the request has failed, if there is no usable response.</param>
public readonly record struct HttpAnswer(int Status, string Text, string Error = "")
{
    public bool IsOk => Status is >= 200 and < 300;
}

/// <summary>
/// HTTP requests whose answers arrive on the game loop. They never throw: an unreachable server, a timeout or an
/// invalid response is also returned as an answer. Virtual time stops until the answer has arrived.
/// </summary>
public sealed class Http : LoopModule
{
    private const int MaxAnswerBytes = 32 << 20;
    private const int MaxRedirects = 5;

    private readonly HttpClient _client = CreateClient();

    public Task<HttpAnswer> Get(string address, double timeoutSeconds = 5) =>
        Send(HttpMethod.Get, address, json: null, timeoutSeconds);

    public Task<HttpAnswer> Put(string address, string json, double timeoutSeconds = 5) =>
        Send(HttpMethod.Put, address, json, timeoutSeconds);

    public Task<HttpAnswer> Post(string address, string json, double timeoutSeconds = 5) =>
        Send(HttpMethod.Post, address, json, timeoutSeconds);

    /// <summary>
    /// Creates a client for libraries that send their own requests. It doesn't follow redirects, as they could send
    /// keys and content to another server.
    /// </summary>
    public static HttpClient CreateClient() =>
        new(new SocketsHttpHandler { ConnectTimeout = TimeSpan.FromSeconds(5), AllowAutoRedirect = false })
        {
            MaxResponseContentBufferSize = MaxAnswerBytes,
            Timeout = Timeout.InfiniteTimeSpan,
        };

    /// <summary>Whether the address uses HTTPS, or HTTP on this computer.</summary>
    public static bool IsAllowed(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && (uri.Scheme == Uri.UriSchemeHttps || (uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback));

    protected override void OnClosed() => _client.Dispose();

    private static HttpRequestMessage CreateRequest(HttpMethod method, string address, string? json)
    {
        var request = new HttpRequestMessage(method, address);
        if (json is null)
            return request;

        request.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(json));
        request.Content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        return request;
    }

    private static string? GetRedirect(HttpResponseMessage response)
    {
        var isRedirect = (int)response.StatusCode is 301 or 302 or 303 or 307 or 308;
        if (!isRedirect || response.Headers.Location is not { } location)
            return null;

        return new Uri(response.RequestMessage!.RequestUri!, location).AbsoluteUri;
    }

    private async Task<HttpAnswer> Send(HttpMethod method, string address, string? json, double timeoutSeconds)
    {
        if (!IsAllowed(address))
            return new HttpAnswer(Status: 0, Text: "", "the address isn't an https address");

        using var wait = Loop.AwaitOutsideWork();
        using var cancellation = new CancellationTokenSource(TimeSpan.FromSeconds(timeoutSeconds));
        try
        {
            for (var redirects = 0; ; redirects++)
            {
                using var request = CreateRequest(method, address, json);
                using var response = await _client.SendAsync(request, cancellation.Token);
                var status = (int)response.StatusCode;

                // Redirects are only followed for GET requests, since the others have content.
                var canRedirect = method == HttpMethod.Get && redirects < MaxRedirects;
                var redirect = canRedirect ? GetRedirect(response) : null;
                if (redirect is null)
                    return new HttpAnswer(status, await response.Content.ReadAsStringAsync(cancellation.Token));
                if (!IsAllowed(redirect))
                    return new HttpAnswer(status, Text: "", "it redirects to an address that isn't an https address");

                address = redirect;
            }
        }
        catch (Exception exception) when (exception is HttpRequestException or OperationCanceledException
            or WebException or InvalidOperationException)
        {
            var error = cancellation.IsCancellationRequested ? "no answer in time" : exception.Message;
            return new HttpAnswer(Status: 0, Text: "", error);
        }
    }
}
