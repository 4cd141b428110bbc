using System.Runtime.CompilerServices;

namespace Engine.Logging;

public enum LogLevel
{
    Info,
    Warning,
    Error,
    Assert,
    Exception,
}

/// <param name="Context">What the message is about: usually a component or a scene object.</param>
public readonly record struct LogRecord(LogLevel Level, string Text, string StackTrace, object? Context);

/// <summary>
/// The log of the process. Each message begins with the class that wrote it: "[ClassName] what happened". The class is
/// taken from the name of the caller's file, unless the text already begins with it or with brackets.
/// </summary>
public static class Log
{
    private static readonly Lock ConsoleLock = new();

    /// <summary>Raised on the thread that logs, for records that pass <see cref="Minimum"/>.</summary>
    public static event Action<LogRecord>? Written;

    public static LogLevel Minimum { get; set; } = LogLevel.Info;

    /// <summary>
    /// Whether messages are also printed. Tests that expect errors turn this off. Otherwise, an error in the log fails
    /// the test. It is turned on again before each test.
    /// </summary>
    public static bool ToConsole { get; set; } = true;

    public static void Info(string text, object? context = null, [CallerFilePath] string file = "") =>
        Write(LogLevel.Info, text, stackTrace: "", context, file);

    public static void Warning(string text, object? context = null, [CallerFilePath] string file = "") =>
        Write(LogLevel.Warning, text, stackTrace: "", context, file);

    public static void Error(string text, object? context = null, [CallerFilePath] string file = "") =>
        Write(LogLevel.Error, text, Environment.StackTrace, context, file);

    public static void Assert(bool condition, string text, object? context = null, [CallerFilePath] string file = "")
    {
        if (!condition)
            Write(LogLevel.Assert, text, Environment.StackTrace, context, file);
    }

    public static void Exception(Exception exception, object? context = null, [CallerFilePath] string file = "")
    {
        var origin = context is null ? "" : $"[{Describe(context)}] ";
        Write(LogLevel.Exception, $"{origin}{exception.GetType().Name}: {exception.Message}",
            exception.ToString(), context, file);
    }

    private static string Describe(object context) =>
        context is Scenes.SceneComponent { HasObject: true } component
            ? $"{component.GetType().Name} on {component.Object.Path}"
            : context as string ?? context.GetType().Name;

    /// <summary>
    /// Returns the name of the file up to its first dot, since partial classes have files such as "Unit.Health.cs".
    /// </summary>
    private static string ClassOf(string file) => file.Split('/', '\\')[^1].Split('.')[0];

    private static void Write(LogLevel level, string text, string stackTrace, object? context, string file)
    {
        if (level < Minimum)
            return;

        var className = ClassOf(file);
        if (!text.StartsWith('[') && !text.StartsWith(className, StringComparison.Ordinal))
            text = $"[{className}] {text}";

        if (ToConsole)
        {
            lock (ConsoleLock)
            {
                var output = level >= LogLevel.Error ? Console.Error : Console.Out;
                output.WriteLine(level == LogLevel.Info ? text : $"{level}: {text}");
                if (level == LogLevel.Exception)
                    output.WriteLine(stackTrace);
            }
        }

        Written?.Invoke(new LogRecord(level, text, stackTrace, context));
    }
}
