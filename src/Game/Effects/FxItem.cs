namespace Game.Effects;

/// <summary>Marks an effect that belongs to a pool, even while it is attached to another object.</summary>
public sealed class FxItem : SceneComponent;
