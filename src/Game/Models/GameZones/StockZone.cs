using Engine.Scenes;

namespace Game.Models.GameZones;

/// <summary>Where a building piles up its goods.</summary>
public sealed class StockZone : SceneComponent
{
    /// <summary>The guid under which the pile is saved.</summary>
    public string GuidBuildingOwner { get; private set; } = "";

    public void SetGuidBuildingOwner(string guid) => GuidBuildingOwner = guid;

    public void Show(bool value) => Object.Active = value;
}
