using Engine.Logging;

namespace Engine.Loop;

/// <summary>
/// Calls the listeners of an event. If one throws, the error is logged, and the other
/// listeners and the code that raised the event continue.
/// </summary>
internal static class Listeners
{
    public static void InvokeSafely(this Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard(listener);
    }

    public static void InvokeSafely<T>(this Action<T>? listeners, T value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(value);
            }
            catch (Exception exception)
            {
                LogError(exception, listener);
            }
        }
    }

    public static void Guard(Action call)
    {
        try
        {
            call();
        }
        catch (Exception exception)
        {
            LogError(exception, call);
        }
    }

    private static void LogError(Exception exception, Delegate call) =>
        Log.Exception(exception, call.Target ?? nameof(GameLoop));
}
