using Engine.Logging;

namespace Engine.Loop;

/// <summary>Work that nobody waits for. The log names its subject when it fails; nobody else would hear of that.</summary>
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
}
