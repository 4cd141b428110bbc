/*
 * Runs the selected benchmarks in the order of their type names and prints one row for each. A
 * benchmark is constructed, warmed up, timed round by round and disposed before the next begins.
 */
using System.Diagnostics;
using Benchmarks;

// Arguments select the benchmarks whose names contain one of them. Without arguments, all of them run.
var selectedTypes = typeof(Benchmark).Assembly.GetTypes()
    .Where(type => type.IsSubclassOf(typeof(Benchmark)) && !type.IsAbstract)
    .Where(type => args.Length == 0 || args.Any(word => type.Name.Contains(word, StringComparison.OrdinalIgnoreCase)))
    .OrderBy(type => type.Name, StringComparer.Ordinal);

Console.WriteLine($"{"",-58} {"median",10} {"slowest",10} {"bytes",9}   wanted");
foreach (var type in selectedTypes)
{
    using var benchmark = (Benchmark)Activator.CreateInstance(type)!;
    for (var i = 0; i < benchmark.WarmUps; i++)
    {
        benchmark.BeforeRound();
        benchmark.Round();
    }

    var times = new double[benchmark.Rounds];
    long bytes = 0;
    for (var i = 0; i < times.Length; i++)
    {
        // Preparation stays outside both the clock and the allocation count, which covers this
        // thread only.
        benchmark.BeforeRound();
        var bytesBefore = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        benchmark.Round();
        times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        bytes += GC.GetAllocatedBytesForCurrentThread() - bytesBefore;
    }

    Array.Sort(times);
    // Sorting puts the slowest round last. An even count takes the upper middle value: 30 rounds
    // give index 15.
    var median = times[times.Length / 2];
    Console.WriteLine(FormattableString.Invariant(
        $"{benchmark.Name,-58} {median,7:0.000} ms {times[^1],7:0.000} ms {bytes / times.Length,9}   ")
        + benchmark.ExpectedResult);
}
