/*
 * Checks HTTP requests made through the game loop, against servers on the same machine. Each test
 * starts requests in an async local function and runs the loop, which brings the answers back to
 * the awaiting code. Failures are expected as answers with an error text, not as exceptions.
 */
using System.Net;
using System.Net.Sockets;
using Engine.Net;

namespace Engine.Tests.Net;

public sealed class HttpTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void The_answer_comes_on_the_loop_before_virtual_time_goes_on()
    {
        using var server = new LoopbackServer(request => (201, $"{request.Method} {request.Path} {request.Body}"));
        // Stays null if no answer comes, which keeps that case apart from an answer at time 0.
        double? answeredAt = null;
        var answer = default(HttpAnswer);
        var thread = 0;

        // Returns at its first await. The rest of Ask runs only while the loop does.
        Ask();
        _loop.RunVirtual(3600);

        Assert.Equal(new HttpAnswer(201, "POST /save {}"), answer);
        Assert.Equal(Environment.CurrentManagedThreadId, thread);
        // An hour of virtual time was asked for, yet the answer arrives at 0: the clock stands
        // still while the request is open.
        Assert.Equal(0.0, answeredAt);

        async void Ask()
        {
            answer = await _loop.Module<Http>().Post(server.Address + "save", "{}");
            thread = Environment.CurrentManagedThreadId;
            answeredAt = _loop.Clock.UnscaledTime;
        }
    }

    [Fact]
    public void Silence_refusal_and_unsafe_addresses_are_answers_too()
    {
        // Port 0 lets the system pick a free one. The listener never accepts or answers, so only
        // the timeout can end this request.
        using var silentServer = new TcpListener(IPAddress.Loopback, 0);
        silentServer.Start();
        var silentAddress = $"http://127.0.0.1:{((IPEndPoint)silentServer.LocalEndpoint).Port}/";
        const string closedPort = "http://127.0.0.1:1/";
        const string unencrypted = "http://example.com/";
        var errors = new List<string>();

        Ask(silentAddress);
        Ask(closedPort);
        Ask(unencrypted);
        Ask("not an address");
        // The timeout of 0.3 is longer than this virtual time, but the run waits for open
        // requests, so all four answers are in afterwards.
        _loop.RunVirtual(0.1);

        Assert.Equal(4, errors.Count);
        // The order of the answers isn't fixed, so the text is looked for anywhere in the list.
        Assert.Contains("no answer in time", errors);

        async void Ask(string address)
        {
            var answer = await _loop.Module<Http>().Get(address, timeoutSeconds: 0.3);
            errors.Add(answer.Error);
        }
    }

    [Fact]
    public void Only_questions_are_led_elsewhere_and_only_to_safe_addresses()
    {
        using var server = new LoopbackServer(static request => request.Path switch
        {
            "/old" => (307, "/new"),
            "/away" => (302, "http://example.com/"),
            _ => (200, request.Path),
        });
        var answers = new List<HttpAnswer>();

        Ask(http => http.Get(server.Address + "old"));
        Ask(http => http.Get(server.Address + "away"));
        Ask(http => http.Post(server.Address + "old", "secret"));

        // The first question follows to the new path. The second stops at the 302, as its target
        // is unencrypted and elsewhere. The post isn't led on and returns the 307 itself.
        Assert.Equal([(200, "/new"), (302, ""), (307, "/new")],
            answers.Select(static answer => (answer.Status, answer.Text)));
        // The body was sent once only, and not again to the new path.
        Assert.Single(server.Requests, static request => request.Body == "secret");

        async void Ask(Func<Http, Task<HttpAnswer>> ask)
        {
            var answer = ask(_loop.Module<Http>());
            // Running the loop before the await completes the answer here, so the answers are
            // listed in the order of the calls.
            _loop.RunVirtual(0.1);
            answers.Add(await answer);
        }
    }
}
