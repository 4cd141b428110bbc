/*
 * Checks the local analytics kit together with its event log and its settings, with a loopback
 * server in the part of the remote side. The server notes the body of each request and replies
 * with whatever _answer holds at that moment. CreateKit builds and initializes a kit, after which
 * the loop has to run before the remote settings or the events get anywhere. All kits of a test
 * share the loop and its data folder, so a second kit behaves like a restarted game.
 */
using AppVersion;
using Game.Online;

namespace Game.Tests.Online;

public sealed class PublisherTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly List<string> _receivedBodies = [];
    private readonly LoopbackServer _server;
    /// <summary>
    /// Has to be set before the kit is created if the first request is to receive it.
    /// </summary>
    private (int, string) _answer = (200, "");

    public PublisherTests() => _server = new LoopbackServer(request =>
    {
        _receivedBodies.Add(request.Body);
        return _answer;
    });

    public void Dispose()
    {
        _server.Dispose();
        _loop.Dispose();
    }

    /// <summary>
    /// A null version stands for the program's own version, and camera 2 for the value that holds
    /// without usable remote settings. A version of the wrong type spoils just itself, and the
    /// camera is still 1. A camera number too large for its type, or settings that aren't an
    /// object, discard the version as well. Status 500 makes even a well-formed body count for
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData(200, """{"version":"7b","game_settings":{"camera_preset":1}}""", "7b", 1)]
    [InlineData(200, """{"version":{"a":[]},"game_settings":{"camera_preset":1}}""", null, 1)]
    [InlineData(200, """{"version":"7b","game_settings":{"camera_preset":99999999999999999999}}""", null, 2)]
    [InlineData(200, """{"version":"7b","game_settings":"x"}""", null, 2)]
    [InlineData(200, "[]", null, 2)]
    [InlineData(200, "<html>", null, 2)]
    [InlineData(500, """{"version":"7b","game_settings":{"camera_preset":1}}""", null, 2)]
    public void The_game_starts_whatever_the_remote_settings_are(int status, string text, string? version, int camera)
    {
        Log.ToConsole = false;
        _answer = (status, text);
        var kit = CreateKit(new ServiceSettings { RemoteConfig = _server.Address });
        // Initialize returns before the answer has been handled; that happens when the loop runs.
        Assert.False(kit.IsInitialized);

        _loop.RunVirtual(0.1);
        Assert.True(kit.IsInitialized);
        Assert.Equal(version ?? AppVersionService.Text, kit.BuildVersion);
        Assert.Equal(camera, kit.GameConfig.camera_preset);
    }

    [Fact]
    public void Slow_settings_do_not_delay_the_game()
    {
        _answer = (200, """{"version":"7b","game_settings":{"camera_preset":1}}""");
        // Comes before the creation of the kit, so that its request for the settings already meets
        // a silent server.
        _server.HoldAnswers();
        var kit = CreateKit(new ServiceSettings { RemoteConfig = _server.Address });
        for (var i = 0; i < 10; i++)
            _loop.RunFrame(0.1);
        Assert.False(kit.IsInitialized);

        _server.SendAnswers();
        _loop.RunVirtual(0.1);
        Assert.True(kit.IsInitialized);
        Assert.Equal(1, kit.GameConfig.camera_preset);
    }

    [Fact]
    public void No_statistics_are_sent_after_the_player_has_refused_them()
    {
        var settings = new ServiceSettings { Analytics = _server.Address };
        var kit = CreateKit(settings);
        Assert.True(kit.IsGdprApplicable);

        kit.Track(new TrackedEvent(ETrackKind.Event, "first"));
        // Events are collected and sent after a while; 20 virtual seconds are enough for that.
        _loop.RunVirtual(20);
        Assert.Contains("first", Assert.Single(_receivedBodies));

        kit.Track(new TrackedEvent(ETrackKind.Event, "second"));
        // The second event is still waiting at this moment. Revoking must discard it too, and not
        // just stop later ones.
        kit.RevokeGdprConsent();

        // The consent is also missing after a restart.
        foreach (var kitWithoutConsent in new[] { kit, CreateKit(settings) })
        {
            Assert.False(kitWithoutConsent.IsGdprApplicable);
            kitWithoutConsent.Track(new TrackedEvent(ETrackKind.Event, "third"));
        }

        _loop.RunVirtual(40);
        // After twice the time that sufficed for the first event there is still one body, so
        // neither "second" nor "third" was sent.
        Assert.Single(_receivedBodies);
    }

    [Fact]
    public void Events_from_the_end_of_the_game_are_still_sent()
    {
        // The log is disposed right after the event was added and the loop never runs. Dispose
        // itself must therefore send what is waiting, and must not return before the server has
        // received it.
        using (var events = new EventLog(new ServiceSettings { Analytics = _server.Address }, _loop))
            events.Add(new TrackedEvent(ETrackKind.Event, "last"));

        Assert.Contains("last", Assert.Single(_receivedBodies));
    }

    [Theory]
    [InlineData("{\n\"HasSample\": true, \"HasSamples\": true}", "line 2: 'HasSample' is unknown", true)]
    [InlineData("{\n\"HasSamples\": perhaps}", "line 2", false)]
    [InlineData("{\n\"HasSamples\": \"perhaps\"}", "line 2", false)]
    public void A_mistake_in_the_settings_is_reported_with_its_line_and_the_game_starts(string text, string fault,
        bool hasSamples)
    {
        using var log = new LogRecorder();
        var folder = _loop.Module<DataFolder>();
        File.WriteAllText(folder.Combine(ServiceSettings.FileName), text);

        Assert.Equal(hasSamples, ServiceSettings.Load(folder).HasSamples);
        // Exactly one message is allowed, so a single mistake may not be reported twice.
        Assert.Contains(fault, Assert.Single(log.Texts));
    }

    private LocalQuorvoKit CreateKit(ServiceSettings settings)
    {
        // The view gets a bare button and image, as no test here opens it. Each kit has its own
        // event log, as it would after a restart.
        var kit = new LocalQuorvoKit(new UiBreakView { ButtonClose = new Button(), TimeLine = new Image() }, _loop,
            settings, new EventLog(settings, _loop));
        kit.Initialize();
        return kit;
    }
}
