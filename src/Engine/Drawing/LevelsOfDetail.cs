using Engine.Logging;

namespace Engine.Drawing;

/// <summary>
/// Levels of detail of a mesh. They are made in the background when they are first needed, one mesh
/// at a time, as a scene that has just started needs the processor itself. Levels for greater
/// distances are only made once the mesh is seen from there.
/// </summary>
public sealed class LevelsOfDetail
{
    private static readonly Lock Gate = new();
    private static Task s_lastTask = Task.CompletedTask;

    private readonly Mesh _mesh;
    private readonly float _maxError;
    private readonly float _lookAhead;
    private readonly Func<float, IEnumerable<Mesh>> _make;
    private Mesh[] _levels = [];
    private float _requestedError = -1;

    /// <param name="maxError">No level has a larger error.</param>
    /// <param name="lookAhead">Factor by which the levels go beyond the requested error, since the camera may move away.</param>
    /// <param name="make">Makes the levels up to an error, in ascending order.</param>
    internal LevelsOfDetail(Mesh mesh, float maxError, float lookAhead, Func<float, IEnumerable<Mesh>> make)
    {
        _mesh = mesh;
        _maxError = maxError;
        _lookAhead = lookAhead;
        _make = make;
    }

    /// <summary>Waits for all levels that were requested, so that screenshots look as they do in a running game.</summary>
    public static void WaitForAll() => s_lastTask.GetAwaiter().GetResult();

    /// <returns>The simplest level with no larger error; the mesh itself while there is none.</returns>
    internal Mesh Within(float error)
    {
        if (error > _requestedError && _requestedError < _maxError)
            RequestLevels(MathF.Min(error * _lookAhead, _maxError));

        var best = _mesh;
        foreach (var level in _levels)
        {
            if (level.Error > error)
                break;

            best = level;
        }

        return best;
    }

    private void RequestLevels(float requestedError)
    {
        _requestedError = requestedError;
        lock (Gate)
            s_lastTask = s_lastTask.ContinueWith(_ => AddLevels(requestedError), TaskScheduler.Default);
    }

    private void AddLevels(float requestedError)
    {
        try
        {
            // Existing levels stay: they may already be on the graphics card.
            var lastError = _levels.Length > 0 ? _levels[^1].Error : -1;
            _levels = [.. _levels, .. _make(requestedError).Where(level => level.Error > lastError)];
        }
        catch (Exception exception)
        {
            Log.Exception(exception, _mesh.Name);
        }
    }
}
