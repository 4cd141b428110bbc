/*
 * Asks the rules in list order and stops at the first that doesn't match.
 */
namespace Game.Buildings;

public interface IUnlockBuildingRuleMatcher
{
    bool IsUnlocked(BuildingView view);
}

public sealed class UnlockBuildingRuleMatcher(IReadOnlyList<IUnlockBuildingRule> rules) : IUnlockBuildingRuleMatcher
{
    public bool IsUnlocked(BuildingView view) => rules.All(rule => rule.Match(view));
}
