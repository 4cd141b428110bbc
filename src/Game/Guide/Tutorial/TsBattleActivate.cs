using Game.Battle;
using R3;

namespace Game.Guide;

/// <summary>Call to battle, or set sail.</summary>
public sealed class TsBattleActivate : TutorialStep
{
    [Inject]
    private readonly IUiBattleActivateViewPresenter _offer = null!;

    public Transform? TargetIndicator { get; init; }

    public bool IsTravel { get; init; }

    protected override void ActivateStep()
    {
        if (TargetIndicator is not { } place)
        {
            Log.Warning($"problem in targetIndicator is null {Object.Name}", this);
            return;
        }

        if (_offer.HasActivate)
        {
            Complete();
            return;
        }

        // On an island the arrow of the battle leads there, by way of whoever waits to join him.
        if (IsTravel)
            PointTo(place);
        (IsTravel ? _offer.OnTravelActivate : _offer.OnBattleActivate).Subscribe(_ => Complete()).AddTo(Disposable);
    }
}
