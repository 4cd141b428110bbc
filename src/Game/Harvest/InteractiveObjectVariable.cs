using Game.Buildings;
using Game.Goods;

namespace Game.Harvest;

/// <summary>What may grow here instead: a tree full of apples, a vein of silver.</summary>
public sealed class InteractiveObjectVariable : SceneComponent
{
    public required LevelView LevelView { get; init; }

    public CurrencyAmount? CollectedCurrency { get; init; }

    /// <summary>Only when this building stands, or isn't on the level at all.</summary>
    public BuildingData? RequiredBuilding { get; init; }

    /// <summary>Percent.</summary>
    public float Chance { get; init; } = 50;

    public bool IsActive => LevelView.Object.IsActiveInHierarchy;

    public void Activate() => LevelView.Object.Active = true;

    public void Deactivate() => LevelView.Object.Active = false;

    protected override void OnCreated() => Deactivate();
}
