namespace Game.Entities;

/// <summary>An entity component whose values were defined on the scene object.</summary>
public abstract class EpComponent<T> : IComponent, IDisposable where T : class
{
    /// <summary>The values of the component. They are only null while it is in its pool.</summary>
    public T Values = null!;

    public virtual void Dispose()
    {
        // A component is disposed twice when it is removed from an entity. The second time, it has no values.
        (Values as IDisposable)?.Dispose();
        Values = null!;
        GC.SuppressFinalize(this);
    }
}
