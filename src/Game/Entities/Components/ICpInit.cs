namespace Game.Entities;

/// <summary>A feature of a scene object that becomes a component of its entity.</summary>
public interface ICpInit : ICpView
{
    int Index { get; }

    bool Enabled { get; }

    object Value { get; }

    void Initialize(Entity entity);
}
