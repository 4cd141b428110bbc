using Engine.Logging;

namespace Engine.Loop;

/// <summary>Runs routines, after the timed calls of each frame. Untied ones survive the loading of scenes.</summary>
public sealed class Routines : LoopModule
{
    private readonly TaskList<Routine> _routines = new();

    /// <summary>The part up to the first wait runs at once, like any call.</summary>
    public Routine Start(IEnumerable<Wait> steps)
    {
        var routine = new Routine(steps);
        try
        {
            routine.Advance();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, nameof(Routine));
            routine.Fail(exception);
        }

        routine.MarkStarted(Loop.Clock);
        if (!routine.IsOver)
            _routines.Add(routine);
        return routine;
    }

    protected override void OnAttached() => Loop.On(LoopPhase.Timers, () => _routines.Run(Loop.Clock));

    protected override void OnClosed() => _routines.KillAll();
}
