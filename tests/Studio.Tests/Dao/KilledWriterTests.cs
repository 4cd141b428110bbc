using System.Diagnostics;
using System.Globalization;
using System.Text;
using Dao;

namespace Studio.Tests.Dao;

public sealed class KilledWriterTests
{
    private const int ParallelProcesses = 20;

    /// <summary>Each kill costs the start of a process. For a long run, set the environment variable SAVE_KILLS=200.</summary>
    private static readonly int Kills =
        int.Parse(Environment.GetEnvironmentVariable("SAVE_KILLS") ?? "20", CultureInfo.InvariantCulture);

    [Fact]
    public async Task Whenever_the_game_is_killed_the_newest_complete_save_or_the_one_before_is_there()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var random = new Random(1);
        for (var round = 0; round < Kills / ParallelProcesses; round++)
        {
            var writers = Enumerable.Range(0, ParallelProcesses)
                .Select(number => KillAfter(random.Next(60), Path.Combine(folder, $"{round}-{number}"))).ToArray();

            // The writer may be killed between a save and its report.
            foreach (var (path, reported) in await Task.WhenAll(writers))
                Assert.InRange(Load(path), reported, reported + 1);
        }

        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Returns the last number that the killed program has reported as saved.</summary>
    private static async Task<(string Folder, int Reported)> KillAfter(int milliseconds, string folder)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "SaveWriter.dll");
        using var writer = Process.Start(new ProcessStartInfo("dotnet", [program, folder])
        {
            RedirectStandardOutput = true,
        })!;
        var output = writer.StandardOutput;

        // The time starts with the first save.
        var firstLine = await output.ReadLineAsync();
        var killing = Task.Delay(milliseconds).ContinueWith(_ => writer.Kill(), TaskScheduler.Default);

        // A number without a line end was cut off and doesn't count.
        var rest = await output.ReadToEndAsync();
        await killing;
        var numbers = $"{firstLine}\n{rest}".Split('\n')[..^1];
        return (folder, int.Parse(numbers[^1], CultureInfo.InvariantCulture));
    }

    private static int Load(string folder)
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1));
        loop.Module<DataFolder>().Path = folder;
        var words = Encoding.ASCII.GetString(new VersionedBytesStorageAsyncDao("game.bin").Load()!.Data).Split(' ');
        Assert.Equal(words[0], words[^1]);

        return int.Parse(words[0], CultureInfo.InvariantCulture);
    }
}
