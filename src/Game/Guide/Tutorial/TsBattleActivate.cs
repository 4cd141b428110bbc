using Game.Battle;
using R3;

namespace Game.Guide;

/// <summary>Tutorial step: start a battle, or travel to an island.</summary>
public sealed class TsBattleActivate : TutorialStep
{
    [Inject]
    private readonly IUiBattleActivateViewPresenter _battleActivatePopup = null!;

    public Transform? TargetIndicator { get; init; }

    public bool IsTravel { get; init; }

    /// <summary>After a defeat, steps about the battle have to wait until the next one has begun.</summary>
    public override bool IsRepeated => !IsTravel;

    protected override void ActivateStep()
    {
        if (TargetIndicator is not { } target)
        {
            Log.Warning($"problem in targetIndicator is null {Object.Name}", this);
            return;
        }

        if (_battleActivatePopup.HasActivate)
        {
            Complete();
            return;
        }

        // On an island, BattleGuide already shows an arrow, which also leads to recruits.
        if (IsTravel)
            PointTo(target);

        var onActivate = IsTravel ? _battleActivatePopup.OnTravelActivate : _battleActivatePopup.OnBattleActivate;
        onActivate.Subscribe(_ => Complete()).AddTo(Disposable);
    }
}
