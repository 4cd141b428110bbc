namespace Engine.Composition;

/// <summary>Called once, when all eager instances of the container exist: earlier bindings first.</summary>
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

/// <summary>Called every frame, after clips have moved everything.</summary>
public interface ILateTick
{
    void LateTick();
}
