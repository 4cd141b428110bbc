using System.Net;
using System.Net.Sockets;
using System.Text;
using Engine.Loop;
using Engine.Net;

namespace Engine.Tests.Net;

public sealed class HttpTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly TcpListener _server = new(IPAddress.Loopback, 0);
    private readonly string _address;

    public HttpTests()
    {
        _server.Start();
        _address = $"http://127.0.0.1:{((IPEndPoint)_server.LocalEndpoint).Port}/";
    }

    public void Dispose()
    {
        _server.Dispose();
        _loop.Dispose();
    }

    [Fact]
    public void The_answer_comes_on_the_loop_before_virtual_time_goes_on()
    {
        _ = ServeOne("201 Created", "hello");
        double? answeredAt = null;
        var answer = default(HttpAnswer);
        var thread = 0;
        Ask();
        _loop.RunVirtual(3600);

        Assert.Equal(new HttpAnswer(201, "hello"), answer);
        Assert.Equal((Environment.CurrentManagedThreadId, 0.0), (thread, answeredAt));

        async void Ask()
        {
            answer = await _loop.Module<Http>().Post(_address, "{}");
            thread = Environment.CurrentManagedThreadId;
            answeredAt = _loop.Clock.UnscaledTime;
        }
    }

    [Fact]
    public void Silence_refusal_and_unsafe_addresses_are_answers_too()
    {
        var errors = new List<string>();
        Ask(_address);
        Ask("http://127.0.0.1:1/");
        Ask("http://example.com/");
        Ask("not an address");
        _loop.RunVirtual(0.1);
        Assert.Equal(4, errors.Count);
        Assert.Contains("no answer in time", errors);

        async void Ask(string address) => errors.Add((await _loop.Module<Http>().Get(address, timeOut: 0.3)).Error);
    }

    private async Task ServeOne(string status, string text)
    {
        using var client = await _server.AcceptTcpClientAsync().ConfigureAwait(false);
        var stream = client.GetStream();
        _ = await stream.ReadAsync(new byte[4096]).ConfigureAwait(false);
        await stream.WriteAsync(Encoding.ASCII.GetBytes(
            $"HTTP/1.1 {status}\r\nContent-Length: {text.Length}\r\nConnection: close\r\n\r\n{text}")).ConfigureAwait(false);
    }
}
