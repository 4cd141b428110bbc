namespace Game.Effects;

/// <summary>Marks an effect that belongs to a pool, wherever it is at the moment.</summary>
public sealed class FxItem : SceneComponent;
