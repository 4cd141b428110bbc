using Engine.Logging;

namespace Engine.Loop;

/// <summary>Work that isn't part of the game loop. If it fails, the error is logged with its subject.</summary>
public static class Background
{
    /// <summary>Runs the work on another thread.</summary>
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

    /// <summary>
    /// Logs errors of a task that has already been started. It continues on the loop's thread after each await.
    /// </summary>
    public static async void Watch(string subject, Task work)
    {
        try
        {
            await work;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, subject);
        }
    }

#pragma warning disable RS0030 // Only for saving: a short pause is better than lost data.
    /// <summary>
    /// Blocks the thread until the work is done, for data that must be written before the program continues.
    /// </summary>
    public static void WaitFor(Task work) => work.Wait();
#pragma warning restore RS0030
}
