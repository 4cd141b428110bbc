using Engine.Logging;

namespace Engine.Drawing;

/// <summary>
/// Ever lighter meshes of one body. They are made in the background when somebody first asks for them, one after the other:
/// the scene that has just begun needs the processor more.
/// </summary>
public sealed class MeshLevels
{
    private static readonly Lock Gate = new();
    private static Task s_last = Task.CompletedTask;

    private readonly Mesh _mesh;
    private Mesh[] _levels = [];

    internal MeshLevels(Mesh mesh, Func<IEnumerable<Mesh>> make)
    {
        _mesh = mesh;
        lock (Gate)
            s_last = s_last.ContinueWith(_ => Make(make), TaskScheduler.Default);
    }

    /// <summary>For pictures that shall look as they do in a game that has run for a while.</summary>
    public static void Finish() => s_last.GetAwaiter().GetResult();

    /// <returns>The lightest that is no farther off; the mesh itself while there are none.</returns>
    internal Mesh Within(float error)
    {
        var best = _mesh;
        foreach (var level in _levels)
        {
            if (level.Error > error)
                break;
            best = level;
        }

        return best;
    }

    private void Make(Func<IEnumerable<Mesh>> make)
    {
        try
        {
            _levels = [.. make()];
        }
        catch (Exception exception)
        {
            Log.Exception(exception, _mesh.Name);
        }
    }
}
