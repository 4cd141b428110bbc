namespace Game.Entities;

/// <summary>A component that lends an authored values object to its entity.</summary>
public abstract class EpComponent<T> : IComponent, IDisposable where T : class
{
    /// <summary>Null only while the component lies in its pool.</summary>
    public T Values = null!;

    // Leaving an entity disposes a component twice; the second time finds no values.
    public virtual void Dispose()
    {
        (Values as IDisposable)?.Dispose();
        Values = null!;
        GC.SuppressFinalize(this);
    }
}
