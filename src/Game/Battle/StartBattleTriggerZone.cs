using Game.Effects;
using Game.Entities;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Battle;

/// <summary>Where the player begins a battle, or sets out for an island.</summary>
public sealed class StartBattleTriggerZone : InjectedSceneComponent
{
    private const float FxSeconds = 2;

    private readonly Subject<Unit> _onActivate = new();
    private IUiBattleActivateViewPresenter _popup = null!;
    private GameData _gameData = null!;
    private ICharactersController _charactersController = null!;
    private PoolController _poolController = null!;

    /// <summary>Time from which on it can be used.</summary>
    private double _opens;

    /// <summary>Asks first.</summary>
    public required TriggerZone TriggerZone { get; init; }

    /// <summary>Takes its place where battles begin without asking.</summary>
    public TriggerZone? TriggerZoneAutoBattle { get; init; }

    public StateAnimator? AnimatorAutoBattle { get; init; }

    private const string TriggerAutoBattleHide = "hide";

    /// <summary>Around the hero who begins a battle.</summary>
    public Template? FxBattleStart { get; init; }

    /// <summary>Leads to other islands.</summary>
    public bool IsZoneTravel { get; init; }

    /// <summary>Seconds after a start until the zone works again.</summary>
    public const float RepairTime = 3;

    private bool CanActivate => Clock.Time >= _opens;

    /// <summary>A battle was begun here.</summary>
    public Observable<Unit> OnActivate => _onActivate;

    public bool IsAutoBattle => !IsZoneTravel && _gameData.combatStartByTriggerZone && TriggerZoneAutoBattle is not null;

    public void Construct(IUiBattleActivateViewPresenter popup, GameData gameData,
        ICharactersController charactersController, PoolController poolController)
    {
        (_popup, _gameData) = (popup, gameData);
        (_charactersController, _poolController) = (charactersController, poolController);
        TriggerZone.Object.Active = !IsAutoBattle;
        if (TriggerZoneAutoBattle is { } auto)
            auto.Object.Active = IsAutoBattle;
        if (IsAutoBattle)
        {
            TriggerZoneAutoBattle!.OnActivate.Subscribe(_ => ActivateTriggerZoneAutoBattle())
                .EndWith(TriggerZoneAutoBattle);
            return;
        }

        TriggerZone.OnActivate.Subscribe(_ => ActivateTriggerZone()).EndWith(TriggerZone);
        TriggerZone.OnDeactivate.Subscribe(_ => DeactivateTriggerZone()).EndWith(TriggerZone);
    }

    public void ActivateTriggerZone()
    {
        if (CanActivate && !_charactersController.IsBattleDecided)
            _popup.Open(this, IsZoneTravel);
    }

    public void DeactivateTriggerZone() => _popup.Close();

    /// <summary>
    /// The player has thought better of it, and perhaps he does so again. He needn't leave for that, but the zone has its pause.
    /// </summary>
    public void OfferAgain() => Loop.Timers.After(Math.Max(0, _opens - Clock.Time), () =>
    {
        if (TriggerZone.IsActive)
            _popup.Open(this, IsZoneTravel);
    }).EndWith(this);

    /// <summary>The player has agreed. Later he may send those who have come since.</summary>
    public void Activate()
    {
        _opens = Clock.Time + RepairTime;
        _onActivate.OnNext(Unit.Default);
    }

    public void ActivateTriggerZoneAutoBattle()
    {
        if (!CanActivate)
            return;
        _opens = double.PositiveInfinity;
        AnimatorAutoBattle?.SetTrigger(TriggerAutoBattleHide);
        Loop.Timers.AfterUnscaled(AnimatorAutoBattle?.LengthOf(TriggerAutoBattleHide) ?? 0,
            () => TriggerZoneAutoBattle?.Show(false)).EndWith(this);
        _popup.BattleActivateLogic();
        _onActivate.OnNext(Unit.Default);
        PlayFxBattleStart();
    }

    public void PlayFxBattleStart()
    {
        if (_charactersController.PlayerMain is { } hero)
            _poolController.SpawnSceneObject(FxBattleStart, hero.Transform, FxSeconds);
    }
}
