namespace Engine.Entities;

/// <summary>
/// A part of the game's rules. It implements an interface for each phase of the frame in which it has something to do.
/// </summary>
public interface ISystem;

public interface IInitializeSystem : ISystem
{
    void Initialize();
}

public interface IUpdateSystem : ISystem
{
    void Update();
}

public interface IFixedUpdateSystem : ISystem
{
    void FixedUpdate();
}

public interface ILateUpdateSystem : ISystem
{
    void LateUpdate();
}

/// <summary>Runs at the very end of the frame's rules, when destroyed entities are removed.</summary>
public interface ICleanupSystem : ISystem
{
    void Cleanup();
}

public interface ITearDownSystem : ISystem
{
    void TearDown();
}

/// <summary>Collects changes while it is active.</summary>
public interface IReactiveSystem : ISystem
{
    void Activate();

    void Deactivate();

    void Clear();
}
