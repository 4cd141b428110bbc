using System.Reflection;
using Engine.Loop;
using Xunit.Abstractions;
using Xunit.Sdk;

// The loop feeds process-wide clocks, so two tests can't run one each at the same time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Support;

/// <summary>
/// Ends a loop that the test before left behind, since a test whose constructor fails is never disposed: one such
/// failure would drag all others along.
/// </summary>
public sealed class OneLoopPerProcess(IMessageSink messages) : XunitTestFramework(messages)
{
    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assemblyName) =>
        new Executor(assemblyName, SourceInformationProvider, DiagnosticMessageSink);

    private sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink diagnostics)
        : XunitTestFrameworkExecutor(assembly, sources, diagnostics)
    {
        protected override void RunTestCases(IEnumerable<IXunitTestCase> testCases, IMessageSink executionMessageSink,
            ITestFrameworkExecutionOptions executionOptions)
        {
            // The news that a test starts has to come before its constructor runs.
            executionOptions.SetValue("xunit.execution.SynchronousMessageReporting", (bool?)true);
            base.RunTestCases(testCases, new LoopEnd(executionMessageSink), executionOptions);
        }
    }

    private sealed class LoopEnd(IMessageSink next) : LongLivedMarshalByRefObject, IMessageSink
    {
        public bool OnMessage(IMessageSinkMessage message)
        {
            if (message is ITestStarting && GameLoop.IsRunning)
                GameLoop.Current.Dispose();
            return next.OnMessage(message);
        }
    }
}
