/*
 * Sorts systems into one list per phase interface when they are added, and each phase method then
 * walks its list through Run. A system is in as many lists as it has of these interfaces, and
 * phases it doesn't implement skip it without a check. The group implements the same interfaces,
 * so it can itself be added to another group as a single system. Nothing here calls the phases;
 * their order is up to the caller.
 */
using Engine.Logging;

namespace Engine.Entities;

/// <summary>
/// Runs its systems phase by phase, in the order in which they were added. If one fails, the others still run,
/// so that destroyed entities are removed at the end of the frame.
/// </summary>
public class SystemGroup : IInitializeSystem, IUpdateSystem, IFixedUpdateSystem, ILateUpdateSystem, ICleanupSystem,
    ITearDownSystem, IReactiveSystem
{
    private readonly List<IInitializeSystem> _initialize = [];
    private readonly List<IUpdateSystem> _update = [];
    private readonly List<IFixedUpdateSystem> _fixedUpdate = [];
    private readonly List<ILateUpdateSystem> _lateUpdate = [];
    private readonly List<ICleanupSystem> _cleanup = [];
    private readonly List<ITearDownSystem> _tearDown = [];
    private readonly List<IReactiveSystem> _reactive = [];

    public virtual void Initialize() => Run(_initialize, static system => system.Initialize());

    public virtual void Update() => Run(_update, static system => system.Update());

    public virtual void FixedUpdate() => Run(_fixedUpdate, static system => system.FixedUpdate());

    public virtual void LateUpdate() => Run(_lateUpdate, static system => system.LateUpdate());

    public virtual void Activate() => Run(_reactive, static system => system.Activate());

    public virtual void Deactivate() => Run(_reactive, static system => system.Deactivate());

    public virtual void Clear() => Run(_reactive, static system => system.Clear());

    public virtual void Cleanup() => Run(_cleanup, static system => system.Cleanup());

    public virtual void TearDown() => Run(_tearDown, static system => system.TearDown());

    /// <summary>
    /// Doesn't look for duplicates: a system added twice runs twice in each of its phases.
    /// </summary>
    public virtual SystemGroup Add(ISystem system)
    {
        Enlist(system, _initialize);
        Enlist(system, _update);
        Enlist(system, _fixedUpdate);
        Enlist(system, _lateUpdate);
        Enlist(system, _cleanup);
        Enlist(system, _tearDown);
        Enlist(system, _reactive);
        return this;

        static void Enlist<T>(ISystem system, List<T> phase)
        {
            if (system is T member)
                phase.Add(member);
        }
    }

    /// <summary>
    /// Systems must not be added to the list that is being run: the loop would throw when it moves
    /// on, outside the try block.
    /// </summary>
    private static void Run<T>(List<T> systems, Action<T> call) where T : class
    {
        foreach (var system in systems)
        {
            try
            {
                call(system);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, system);
            }
        }
    }
}
