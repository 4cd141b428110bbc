namespace Game.Entities;

/// <summary>
/// A feature of a scene object. If it is enabled, its values become a component of the entity, and its view is updated from
/// then on.
/// </summary>
public sealed class CpInit<TComponent, TValue> : ICpInit
    where TComponent : EpComponent<TValue>, new()
    where TValue : class, new()
{
    public bool Enabled { get; set; }

    public TValue Values { get; set; } = new();

    int ICpInit.Index => GameLookup<TComponent>.Index;

    object ICpInit.Value => Values;

    void ICpInit.Initialize(Entity entity)
    {
        var index = GameLookup<TComponent>.Index;
        var component = entity.CreateComponent<TComponent>(index);
        component.Values = Values;
        entity.AddComponent(index, component);
    }

    void ICpView.Subscribe(Entity entity) => (Values as ICpViewHolder)?.View?.Subscribe(entity);
}
