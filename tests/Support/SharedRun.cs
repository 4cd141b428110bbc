using Xunit.Abstractions;
using Xunit.Sdk;

namespace Support;

/// <summary>
/// Lets several processes share the tests of an assembly. Each test is run by the process that first creates a file for it
/// in the folder that the environment variable TEST_TURNS names. Without this variable, the process runs all tests.
/// </summary>
public sealed class SharedRun(
    ITestAssembly assembly,
    IEnumerable<IXunitTestCase> tests,
    IMessageSink diagnostics,
    IMessageSink results,
    ITestFrameworkExecutionOptions options)
    : XunitTestAssemblyRunner(assembly, tests, diagnostics, results, options)
{
    private readonly string? _folder = Environment.GetEnvironmentVariable("TEST_TURNS");

    protected override async Task<RunSummary> RunTestCollectionAsync(IMessageBus bus, ITestCollection collection,
        IEnumerable<IXunitTestCase> tests, CancellationTokenSource cancellation)
    {
        if (string.IsNullOrEmpty(_folder))
            return await base.RunTestCollectionAsync(bus, collection, tests, cancellation);

        var summary = new RunSummary();

        // Single tests are distributed instead of classes, as the longest class takes minutes.
        foreach (var test in tests)
        {
            if (TryTake(test))
                summary.Aggregate(await base.RunTestCollectionAsync(bus, collection, [test], cancellation));
        }

        return summary;
    }

    private bool TryTake(IXunitTestCase test)
    {
        var file = Path.Combine(_folder!, test.UniqueID);
        if (File.Exists(file))
            return false;

        try
        {
            new FileStream(file, FileMode.CreateNew).Dispose();
            return true;
        }
        catch (IOException) when (File.Exists(file))
        {
            return false;
        }
    }
}
