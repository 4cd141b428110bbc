using Engine.Logging;

namespace Engine.Drawing;

/// <summary>
/// Ever lighter meshes of one body. They are made in the background when somebody first asks for them, one after the other:
/// the scene that has just begun needs the processor more. None is made for farther away than it was seen from.
/// </summary>
public sealed class MeshLevels
{
    private static readonly Lock Gate = new();
    private static Task s_last = Task.CompletedTask;

    private readonly Mesh _mesh;
    private readonly float _most;
    private readonly float _ahead;
    private readonly Func<float, IEnumerable<Mesh>> _make;
    private Mesh[] _levels = [];
    private float _reach = -1;

    /// <param name="most">None is ever farther off.</param>
    /// <param name="ahead">How much farther they go than was asked for, as a factor: the camera may draw back.</param>
    /// <param name="make">Gets how far off the last one may be.</param>
    internal MeshLevels(Mesh mesh, float most, float ahead, Func<float, IEnumerable<Mesh>> make) =>
        (_mesh, _most, _ahead, _make) = (mesh, most, ahead, make);

    /// <summary>For pictures that shall look as they do in a game that has run for a while.</summary>
    public static void Finish() => s_last.GetAwaiter().GetResult();

    /// <returns>The lightest that is no farther off; the mesh itself while there are none.</returns>
    internal Mesh Within(float error)
    {
        if (error > _reach && _reach < _most)
            Extend(MathF.Min(error * _ahead, _most));
        var best = _mesh;
        foreach (var level in _levels)
        {
            if (level.Error > error)
                break;
            best = level;
        }

        return best;
    }

    private void Extend(float reach)
    {
        _reach = reach;
        lock (Gate)
            s_last = s_last.ContinueWith(_ => Make(reach), TaskScheduler.Default);
    }

    private void Make(float reach)
    {
        try
        {
            // What is there already stays: it may be on the graphics card.
            var known = _levels.Length > 0 ? _levels[^1].Error : -1;
            _levels = [.. _levels, .. _make(reach).Where(level => level.Error > known)];
        }
        catch (Exception exception)
        {
            Log.Exception(exception, _mesh.Name);
        }
    }
}
