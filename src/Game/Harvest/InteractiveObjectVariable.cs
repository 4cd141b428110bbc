using Game.Buildings;
using Game.Tables;

namespace Game.Harvest;

/// <summary>
/// A rare variant that may grow instead of the usual object, such as a tree full of apples or a vein of silver.
/// </summary>
public sealed class InteractiveObjectVariable : SceneComponent
{
    public required LevelView LevelView { get; init; }

    public CurrencyAmount? CollectedCurrency { get; init; }

    /// <summary>The variant only appears if this building is built, or doesn't exist in the level.</summary>
    public BuildingData? RequiredBuilding { get; init; }

    /// <summary>Probability in percent.</summary>
    public float Chance { get; init; } = 50;

    public bool IsActive => LevelView.Object.IsActiveInHierarchy;

    public void Activate() => LevelView.Object.Active = true;

    public void Deactivate() => LevelView.Object.Active = false;

    protected override void OnCreated() => Deactivate();
}
