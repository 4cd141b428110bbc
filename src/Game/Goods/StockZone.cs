namespace Game.Goods;

/// <summary>The place where a building piles up its goods.</summary>
public sealed class StockZone : SceneComponent
{
    public StockFormation? StockFormation { get; init; }

    /// <summary>Guid of the building, under which the pile is saved.</summary>
    public string GuidBuildingOwner { get; private set; } = "";

    public bool IsEmpty => StockFormation is not { LootAnimations.Count: > 0 };

    public void SetGuidBuildingOwner(string guid) => GuidBuildingOwner = guid;

    /// <summary>Returns the maximum number of pieces that can be seen.</summary>
    public int GetMaxFormationCapacity() => StockFormation?.Items.Count ?? 0;

    public void Show(bool isVisible) => Object.Active = isVisible;
}
