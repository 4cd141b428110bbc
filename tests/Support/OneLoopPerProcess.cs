using System.Collections.Concurrent;
using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

// The loop updates clocks that the whole process shares, so tests can't run in parallel.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Support;

/// <summary>
/// Disposes a loop that the previous test has left behind. A test whose constructor fails is never disposed, and would make
/// all later ones fail. Also switches the log on again if the previous test expected errors.
/// </summary>
/// <remarks>
/// The loop catches exceptions of the code that it calls, and only logs them. Such an error in the log fails the test or is
/// added to its failure, unless the test expects errors and has switched <see cref="Log.ToConsole"/> off.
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
            // The message that a test is starting has to arrive before its constructor runs.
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
            // Some errors are logged again for each object or in each frame.
            var errors = _errors.DistinctBy(static error => error.Text).ToArray();
            var failure = test as IFailureInformation;

            // Only exceptions that belong to the first one are shown together with it.
            int[] parents = [.. failure?.ExceptionParentIndices ?? [], .. new int[errors.Length]];
            parents[0] = -1;
            return new TestFailed(test.Test, test.ExecutionTime, test.Output,
                [.. failure?.ExceptionTypes ?? [], .. errors.Select(static error => $"Logged {error.Level}")],
                [.. failure?.Messages ?? [], .. errors.Select(static error => error.Text)],
                [.. failure?.StackTraces ?? [], .. errors.Select(static error => error.StackTrace)], parents);
        }

        private void NoteError(LogRecord record)
        {
            if (record.Level >= LogLevel.Error && Log.ToConsole)
                _errors.Enqueue(record);
        }
    }
}
