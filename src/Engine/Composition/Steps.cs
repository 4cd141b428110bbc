namespace Engine.Composition;

/// <summary>Called once, when all instances that are needed at the start have been created, in binding order.</summary>
public interface IInitialize
{
    void Initialize();
}

/// <summary>Called every frame, after components, streams and tweens.</summary>
public interface ITick
{
    void Tick();
}

/// <summary>Called every fixed step.</summary>
public interface IFixedTick
{
    void FixedTick();
}

/// <summary>Called every frame, after animation clips were applied.</summary>
public interface ILateTick
{
    void LateTick();
}
