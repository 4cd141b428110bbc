/*
 * Raises the skill line named by ParamX one level at a time until it reaches the level in ParamY,
 * checking price and locks before each step.
 */
using Game.Missions;
using Game.Saves;
using Game.Upgrades;

namespace Game.UiViews.Console.Completion;

public sealed class UpgradeSkillToLevelCompleteStrategy(HeroUpgrades heroUpgrades,
    IUpgradeSequenceController upgradeSequenceController) : AMissionCompleteStrategy
{
    public override string MissionType => MissionTypes.UpgradeSkillXToLevelY;

    protected override void OnComplete(MissionData mission)
    {
        var targetLevel = AssertNumber(mission.ParamY, "Upgrade level not a number");
        // A failed parse leaves the default type, which could still match a line, so the assertion
        // below tests both results.
        var isKnownType = Enum.TryParse<EUpgradeSequenceType>(mission.ParamX, out var type);
        var sequence = heroUpgrades.Lines.FirstOrDefault(line => line.Type == type);
        AssertTrue(isKnownType && sequence is not null, $"Upgrade sequence type '{mission.ParamX}'");

        // The record starts at 0, and the levels at 1.
        while (heroUpgrades.RecordOf(type)!.Level + 1 < targetLevel)
        {
            AssertCurrencyAvailable(heroUpgrades.NextOf(type)?.Price ?? []);
            AssertTrue(!heroUpgrades.IsLocked(sequence) && !heroUpgrades.IsLockedByPlayerLevel(type),
                $"Upgrade sequence type '{mission.ParamX}' to level {mission.ParamY} locked");
            // The loop ends only because this raises the recorded level: for target 3, a record of
            // 0 needs two upgrades.
            upgradeSequenceController.UpgradeCharacter(heroUpgrades.Hero!, type);
        }
    }
}
