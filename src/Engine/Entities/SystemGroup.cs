namespace Engine.Entities;

/// <summary>Runs its systems phase by phase, in the order in which they were added.</summary>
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

    public virtual void Initialize()
    {
        foreach (var system in _initialize)
            system.Initialize();
    }

    public virtual void Update()
    {
        foreach (var system in _update)
            system.Update();
    }

    public virtual void FixedUpdate()
    {
        foreach (var system in _fixedUpdate)
            system.FixedUpdate();
    }

    public virtual void LateUpdate()
    {
        foreach (var system in _lateUpdate)
            system.LateUpdate();
    }

    public virtual void Activate()
    {
        foreach (var system in _reactive)
            system.Activate();
    }

    public virtual void Deactivate()
    {
        foreach (var system in _reactive)
            system.Deactivate();
    }

    public virtual void Clear()
    {
        foreach (var system in _reactive)
            system.Clear();
    }

    public virtual void Cleanup()
    {
        foreach (var system in _cleanup)
            system.Cleanup();
    }

    public virtual void TearDown()
    {
        foreach (var system in _tearDown)
            system.TearDown();
    }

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
}
