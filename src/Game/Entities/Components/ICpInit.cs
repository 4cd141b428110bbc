namespace Game.Entities;

/// <summary>A feature that a scene object hands to its entity as a component.</summary>
public interface ICpInit : ICpView
{
    int Index { get; }

    bool Enabled { get; }

    object Value { get; }

    void Initialize(Entity entity);
}
