using Engine.Logging;

namespace Engine.Drawing;

/// <summary>
/// Makes lighter meshes in the background. One after the other: the scene that has just begun needs the processor more.
/// </summary>
public static class MeshLevels
{
    private static readonly Lock Gate = new();
    private static Task s_last = Task.CompletedTask;

    /// <summary>For pictures that shall look as they do in a game that has run for a while.</summary>
    public static void Finish() => s_last.GetAwaiter().GetResult();

    /// <param name="use">Called on another thread.</param>
    internal static void Make(Mesh mesh, Action<Mesh[]> use)
    {
        lock (Gate)
            s_last = s_last.ContinueWith(_ => Make(), TaskScheduler.Default);

        void Make()
        {
            try
            {
                use(mesh.Lighter is { } lighter
                    ? [lighter, .. MeshSimplifier.MakeLevels(lighter)]
                    : [.. MeshSimplifier.MakeLevels(mesh)]);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, mesh.Name);
            }
        }
    }
}
