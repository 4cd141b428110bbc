namespace Game.Buildings;

/// <summary>
/// A condition for unlocking buildings. A building is unlocked when all rules match. New classes are bound automatically.
/// </summary>
public interface IUnlockBuildingRule
{
    bool Match(BuildingView view);
}
