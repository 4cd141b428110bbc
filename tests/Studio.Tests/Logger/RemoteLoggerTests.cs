/*
 * Checks which log calls reach a collector over HTTP, and what their JSON records contain.
 * StartLogger installs the logger in a container on the stage of the loop and points it at a
 * loopback server. The tests then write through the static Log, run virtual time so that the
 * records are sent, and read the bodies the server has received. A logger must be started before
 * anything is logged that a test expects to find.
 */
using Logger;
using Newtonsoft.Json.Linq;

namespace Studio.Tests.Logger;

public sealed class RemoteLoggerTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly LoopbackServer _collector = new();

    /// <summary>
    /// Log is static, so this setting outlasts the test.
    /// </summary>
    public RemoteLoggerTests() => Log.ToConsole = false;

    public void Dispose()
    {
        _loop.Dispose();
        _collector.Dispose();
    }

    [Fact]
    public void Records_pass_their_filters_and_end_with_the_first_exception()
    {
        var logger = StartLogger(_collector.Address);
        logger.OverrideLogLevelMask(logger.LogLevelMask | ELogLevel.Log);
        logger.AddCustomName("Shop").AddCustomProperty("playerLevel", () => "7");
        // The name is already taken, so the first value, 7, is the one that is sent.
        logger.AddCustomProperty("playerLevel", () => "8");
        // A property that throws must not lose the record; it is sent as an empty text.
        logger.AddCustomProperty("broken", () => throw new InvalidOperationException());

        Log.Info("RemoteLoggerTests without a tag");
        Log.Info("[] empty tag");
        Log.Info("[Shop] denied");
        Log.Info("RemoteLoggerTests] [Level] \"opened\"");
        Log.Warning("not in the mask");
        Log.Error(new string('x', 2000));
        // An exception closes the log: the error after it is not sent, although errors pass the
        // mask.
        Log.Exception(new InvalidOperationException("the end"));
        Log.Error("after the end");
        _loop.RunVirtual(1);

        var records = _collector.Requests.Select(request => JObject.Parse(request.Body)).ToList();
        Assert.Equal(["Log", "Error", "Exception"], records.Select(record => (string)record["level"]!));
        Assert.Equal("RemoteLoggerTests] [Level] \"opened\"", (string)records[0]["shortMessage"]!);
        Assert.Equal("1", (string)records[0]["session"]!);
        Assert.Equal("7", (string)records[0]["playerLevel"]!);
        Assert.Equal("", (string)records[0]["broken"]!);
        Assert.Equal(1024, ((string)records[1]["shortMessage"]!).Length);
    }

    [Fact]
    public void An_error_on_another_thread_is_sent_too()
    {
        StartLogger(_collector.Address);
        var thread = new Thread(static () => Log.Error("the disk is full"));
        thread.Start();
        // Joining ensures that the error has been logged before the loop runs and the request is
        // looked for.
        thread.Join();
        _loop.RunVirtual(1);

        Assert.Contains("[RemoteLoggerTests] the disk is full", Assert.Single(_collector.Requests).Body);
    }

    [Fact]
    public void At_most_64_records_wait_and_without_a_collector_none_is_made()
    {
        StartLogger(_collector.Address);
        for (var i = 0; i < 70; i++)
            Log.Error($"{i}");
        _loop.RunVirtual(3);

        Assert.Equal(64, _collector.Requests.Count);
        // Of 70 records the oldest six, 0 to 5, give way, so the first one sent is 6.
        Assert.Contains("\"shortMessage\":\"[RemoteLoggerTests] 6\"", _collector.Requests[0].Body);
        Assert.IsType<RemoteLoggerWrapper>(StartLogger(""));
    }

    private IRemoteLogger StartLogger(string host)
    {
        var container = new Container(_loop.Stage.Persistent);
        container.Install(new RemoteLoggerInstaller(new Template<RemoteLogger>("logger", () => new SceneObject
        {
            Components = { new RemoteLogger { Host = host, Source = "test" } },
        })));
        container.Start();
        // The logger gets a little time to start before it is handed to the test.
        _loop.RunVirtual(0.1);
        return container.Get<IRemoteLogger>();
    }
}
