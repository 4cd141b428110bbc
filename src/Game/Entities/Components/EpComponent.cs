namespace Game.Entities;

/// <summary>An entity component whose values were defined on the scene object.</summary>
public abstract class EpComponent<T> : IComponent, IDisposable where T : class
{
    /// <summary>Null only while the component is in its pool.</summary>
    public T Values = null!;

    // A component is disposed twice when it is removed from an entity. The second time, it has no values.
    public virtual void Dispose()
    {
        (Values as IDisposable)?.Dispose();
        Values = null!;
        GC.SuppressFinalize(this);
    }
}
