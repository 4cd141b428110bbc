using Engine.Logging;

namespace Engine.Loop;

/// <summary>Work on another thread that nobody waits for.</summary>
public static class Background
{
    /// <param name="subject">The log names it when the work fails; nobody else would hear of that.</param>
    public static void Run(string subject, Action work) => Task.Run(() =>
    {
        try
        {
            work();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, subject);
        }
    });
}
