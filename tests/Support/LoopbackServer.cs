using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Support;

/// <summary>A local server that records all requests and sends the answers that a test defines.</summary>
public sealed class LoopbackServer : IDisposable
{
    private readonly HttpListener _listener = new();
    private readonly Func<Request, (int Status, string Text)> _answer;
    private readonly List<Request> _requests = [];
    private readonly ManualResetEventSlim _isAwake = new(initialState: true);

    public LoopbackServer(Func<Request, (int Status, string Text)>? answer = null)
    {
        _answer = answer ?? (static _ => (200, ""));

        // Finds a free port.
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            // Port 0 lets the system choose. The probe has to release the port before the listener
            // can take it, so its block ends first.
            probe.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        }

        _listener.Prefixes.Add(Address);
        _listener.Start();
        _ = Task.Run(Serve);
    }

    public string Address { get; }

    public IReadOnlyList<Request> Requests
    {
        get
        {
            // Returns a copy, as the loop may add a request while the caller still enumerates the
            // result.
            lock (_requests)
                return [.. _requests];
        }
    }

    /// <summary>Delays all answers until <see cref="SendAnswers"/> is called.</summary>
    public void HoldAnswers() => _isAwake.Reset();

    /// <summary>Sends the delayed answers.</summary>
    public void SendAnswers() => _isAwake.Set();

    public void Dispose()
    {
        // Closing comes first, so that a loop that was holding an answer finds the listener closed
        // and ends.
        _listener.Close();
        SendAnswers();
    }

    private async Task Serve()
    {
        while (_listener.IsListening)
        {
            try
            {
                var context = await _listener.GetContextAsync();
                using var reader = new StreamReader(context.Request.InputStream);
                var body = await reader.ReadToEndAsync();
                var request = new Request(context.Request.HttpMethod, context.Request.RawUrl!, body)
                {
                    Authorization = context.Request.Headers["Authorization"] ?? "",
                };
                lock (_requests)
                    _requests.Add(request);

                // The function is asked after the wait, so it sees what a test changes while
                // answers are held.
                _isAwake.Wait();
                var (status, text) = _answer(request);
                context.Response.StatusCode = status;
                if (status is >= 300 and < 400)
                    context.Response.RedirectLocation = text;
                context.Response.Close(Encoding.UTF8.GetBytes(text), willBlock: true);
            }
            catch (Exception exception)
                when (exception is HttpListenerException or ObjectDisposedException or IOException)
            {
                // The client has disconnected, or the test is over.
            }
        }
    }

    public sealed record Request(string Method, string Path, string Body)
    {
        public string Authorization { get; init; } = "";
    }
}
