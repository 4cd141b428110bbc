namespace Game.Buildings;

/// <summary>One of the things that may keep a building locked. A new one is a class and a binding.</summary>
public interface IUnlockBuildingRule
{
    bool Match(BuildingView view);
}
