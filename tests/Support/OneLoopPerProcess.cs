using System.Reflection;
using Engine.Logging;
using Engine.Loop;
using Xunit.Abstractions;
using Xunit.Sdk;

// The loop feeds process-wide clocks, so two tests can't run one each at the same time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Support;

/// <summary>
/// Ends a loop that the test before left behind, since a test whose constructor fails is never disposed: one such
/// failure would drag all others along. The log is heard again too, whatever the test before expected to go wrong.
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
            base.RunTestCases(testCases, new FreshStart(executionMessageSink), executionOptions);
        }
    }

    private sealed class FreshStart(IMessageSink next) : LongLivedMarshalByRefObject, IMessageSink
    {
        public bool OnMessage(IMessageSinkMessage message)
        {
            if (message is ITestStarting)
            {
                if (GameLoop.IsRunning)
                    GameLoop.Current.Dispose();
                Log.ToConsole = true;
            }

            return next.OnMessage(message);
        }
    }
}
