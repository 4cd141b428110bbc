using Engine.Logging;

namespace Engine.Loop;

/// <summary>Work beside the loop. The log names its subject when it fails; nobody else would hear of that.</summary>
public static class Background
{
    /// <summary>On another thread.</summary>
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

    /// <summary>Goes on with the loop whenever an answer has come.</summary>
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

#pragma warning disable RS0030 // Whoever quits has nothing else to do meanwhile.
    /// <summary>Stops the loop until the work is done: what the player would lose has to be written before the end.</summary>
    public static void Finish(Task work) => work.Wait();
#pragma warning restore RS0030
}
