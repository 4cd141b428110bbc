using Game.Upgrades;
using R3;

namespace Game.Guide;

/// <summary>Make the hero stronger.</summary>
public sealed class TsUnitUpgrade : TutorialStep
{
    [Inject]
    private readonly IUpgradeSequenceController _upgradeSequenceController = null!;

    public required Transform TargetForIndicator { get; init; }

    /// <summary>What he has learned before is enough.</summary>
    public bool ShouldCheckOnActivate { get; init; }

    protected override void ActivateStep()
    {
        if (ShouldCheckOnActivate && _upgradeSequenceController.UpgradesCharacter is { Count: > 0 })
        {
            Complete();
            return;
        }

        PointTo(TargetForIndicator);
        _upgradeSequenceController.OnCharacterUpgrade.Subscribe(_ => Complete()).AddTo(Disposable);
    }
}
