/*
 * Points at a given place until the upgrade controller reports a character upgrade, or completes
 * at once if earlier upgrades count.
 */
using Game.Upgrades;
using R3;

namespace Game.Guide;

/// <summary>Tutorial step: upgrade the hero.</summary>
public sealed class TsUnitUpgrade : TutorialStep
{
    [Inject]
    private readonly IUpgradeSequenceController _upgradeSequenceController = null!;

    public required Transform TargetForIndicator { get; init; }

    /// <summary>Whether earlier upgrades complete the step at once.</summary>
    public bool ShouldCheckOnActivate { get; init; }

    protected override void ActivateStep()
    {
        // A null or empty collection fails the pattern, so the step then waits for the next
        // upgrade.
        if (ShouldCheckOnActivate && _upgradeSequenceController.UpgradesCharacter is { Count: > 0 })
        {
            Complete();
            return;
        }

        PointTo(TargetForIndicator);
        _upgradeSequenceController.OnCharacterUpgrade.Subscribe(_ => Complete()).AddTo(Disposable);
    }
}
