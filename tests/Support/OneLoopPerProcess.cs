using System.Collections.Concurrent;
using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

// The loop feeds process-wide clocks, so two tests can't run one each at the same time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Support;

/// <summary>
/// Ends a loop that the test before left behind, since a test whose constructor fails is never disposed: one such
/// failure would drag all others along. The log is heard again too, whatever the test before expected to go wrong.
/// </summary>
/// <remarks>
/// The loop guards what it calls, so a fault there is only a line in the log. That line fails the test, or explains why it
/// has failed, unless the test expects trouble and has switched <see cref="Log.ToConsole"/> off.
/// </remarks>
public sealed class OneLoopPerProcess(IMessageSink messages) : XunitTestFramework(messages)
{
    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assemblyName) =>
        new Executor(assemblyName, SourceInformationProvider, DiagnosticMessageSink);

    private sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink diagnostics)
        : XunitTestFrameworkExecutor(assembly, sources, diagnostics)
    {
        protected override async void RunTestCases(IEnumerable<IXunitTestCase> testCases,
            IMessageSink executionMessageSink, ITestFrameworkExecutionOptions executionOptions)
        {
            // The news that a test starts has to come before its constructor runs.
            executionOptions.SetValue("xunit.execution.SynchronousMessageReporting", (bool?)true);
            using var runner = new SharedRun(TestAssembly, testCases, DiagnosticMessageSink,
                new FreshStart(executionMessageSink), executionOptions);
            await runner.RunAsync();
        }
    }

    private sealed class FreshStart(IMessageSink next) : LongLivedMarshalByRefObject, IMessageSink
    {
        private readonly ConcurrentQueue<LogRecord> _errors = [];

        public bool OnMessage(IMessageSinkMessage message)
        {
            switch (message)
            {
                case ITestStarting:
                    if (GameLoop.IsRunning)
                        GameLoop.Current.Dispose();
                    Log.ToConsole = true;
                    _errors.Clear();
                    Log.Written += NoteError;
                    break;
                case ITestResultMessage result and (ITestPassed or ITestFailed) when !_errors.IsEmpty:
                    message = WithLog(result);
                    break;
                case ITestFinished:
                    Log.Written -= NoteError;
                    break;
            }

            return next.OnMessage(message);
        }

        private TestFailed WithLog(ITestResultMessage test)
        {
            var (errors, fault) = (_errors.ToArray(), test as IFailureInformation);
            // Only what belongs to the first is shown with it.
            int[] parents = [.. fault?.ExceptionParentIndices ?? [], .. new int[errors.Length]];
            parents[0] = -1;
            return new TestFailed(test.Test, test.ExecutionTime, test.Output,
                [.. fault?.ExceptionTypes ?? [], .. errors.Select(static error => $"Logged {error.Level}")],
                [.. fault?.Messages ?? [], .. errors.Select(static error => error.Text)],
                [.. fault?.StackTraces ?? [], .. errors.Select(static error => error.StackTrace)], parents);
        }

        private void NoteError(LogRecord record)
        {
            if (record.Level >= LogLevel.Error && Log.ToConsole)
                _errors.Enqueue(record);
        }
    }
}
