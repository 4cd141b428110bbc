using Game.App;
using Game.Effects;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Battle;

/// <summary>Zone in which the player starts a battle, or the journey to an island.</summary>
public sealed class StartBattleTriggerZone : InjectedSceneComponent
{
    private const float FxSeconds = 2;

    private const string TriggerAutoBattleHide = "hide";

    /// <summary>Seconds until the zone can be used again after a start.</summary>
    public const float RepairTime = 3;

    private readonly Subject<Unit> _onActivate = new();
    private IUiBattleActivateViewPresenter _battleActivateViewPresenter = null!;
    private GameData _gameData = null!;
    private ICharactersController _charactersController = null!;
    private PoolController _poolController = null!;

    /// <summary>Clock time from which the zone can be used again.</summary>
    private double _usableFrom;

    /// <summary>The usual zone, which opens a window that asks the player.</summary>
    public required TriggerZone TriggerZone { get; init; }

    /// <summary>Replaces <see cref="TriggerZone"/> if battles start without asking.</summary>
    public TriggerZone? TriggerZoneAutoBattle { get; init; }

    public StateAnimator? AnimatorAutoBattle { get; init; }

    /// <summary>Effect around the hero when he starts a battle.</summary>
    public Template? FxBattleStart { get; init; }

    /// <summary>Whether the zone leads to other islands. Otherwise, it starts a battle.</summary>
    public bool IsZoneTravel { get; init; }

    private bool CanActivate => Clock.Time >= _usableFrom;

    /// <summary>Raised when a battle or journey was started here.</summary>
    public Observable<Unit> OnActivate => _onActivate;

    public bool IsAutoBattle => !IsZoneTravel && _gameData.combatStartByTriggerZone && TriggerZoneAutoBattle is not null;

    /// <summary>The one of the two zones that the player can use.</summary>
    public TriggerZone UsableZone => IsAutoBattle ? TriggerZoneAutoBattle! : TriggerZone;

    public void Construct(IUiBattleActivateViewPresenter battleActivateViewPresenter, GameData gameData,
        ICharactersController charactersController, PoolController poolController)
    {
        _battleActivateViewPresenter = battleActivateViewPresenter;
        _gameData = gameData;
        _charactersController = charactersController;
        _poolController = poolController;
        TriggerZone.Object.Active = !IsAutoBattle;
        TriggerZoneAutoBattle?.Object.Active = IsAutoBattle;
        if (IsAutoBattle)
        {
            TriggerZoneAutoBattle!.OnActivate.Subscribe(_ => ActivateTriggerZoneAutoBattle())
                .EndWith(TriggerZoneAutoBattle);
            return;
        }

        TriggerZone.IsReady = () => CanActivate;
        TriggerZone.OnActivate.Subscribe(_ => ActivateTriggerZone()).EndWith(TriggerZone);
        TriggerZone.OnDeactivate.Subscribe(_ => DeactivateTriggerZone()).EndWith(TriggerZone);
    }

    public void ActivateTriggerZone()
    {
        if (!_charactersController.IsBattleDecided)
            _battleActivateViewPresenter.Open(this, IsZoneTravel);
    }

    public void DeactivateTriggerZone() => _battleActivateViewPresenter.Close();

    /// <summary>
    /// Called when the player has cancelled the journey on the map. Opens the window again as soon as the zone can be used,
    /// so that the hero doesn't have to leave it first.
    /// </summary>
    public void OfferAgain() => TriggerZone.Repeat();

    /// <summary>
    /// Called when the player has confirmed the start. The zone can be used again later, to send soldiers who have arrived
    /// since.
    /// </summary>
    public void Activate()
    {
        _usableFrom = Clock.Time + RepairTime;
        _onActivate.OnNext(Unit.Default);
    }

    public void ActivateTriggerZoneAutoBattle()
    {
        if (!CanActivate)
            return;

        _usableFrom = double.PositiveInfinity;
        AnimatorAutoBattle?.SetTrigger(TriggerAutoBattleHide);
        Loop.Timers.AfterUnscaled(AnimatorAutoBattle?.LengthOf(TriggerAutoBattleHide) ?? 0,
            () => TriggerZoneAutoBattle?.Show(false)).EndWith(this);
        _battleActivateViewPresenter.BattleActivateLogic();
        _onActivate.OnNext(Unit.Default);
        PlayFxBattleStart();
    }

    public void PlayFxBattleStart()
    {
        if (_charactersController.PlayerMain is { } hero)
            _poolController.SpawnSceneObject(FxBattleStart, hero.Transform, FxSeconds);
    }
}
