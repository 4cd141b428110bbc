using Game.Effects;
using Game.Online;
using Game.Saves;
using R3;

namespace Game.Units;

/// <summary>
/// Health, damage and death. Hits are sent to the behaviour graph, which reduces the health. If none is left, the unit dies
/// in the graph's next update, when the attacker's code has finished.
/// </summary>
public partial class CharacterView
{
    /// <summary>
    /// Event for the behaviour graph when the unit is hit, with the damage. The graph of a unit that can die sets the health
    /// that is left: see <c>UnitGraphs.Mortal</c>.
    /// </summary>
    public const string DAMAGE = "Damage";

    /// <summary>Event for the behaviour graph when the unit is attacked, with the attacker.</summary>
    public const string DAMAGING_EVENT = "DamagingEvent";

    /// <summary>Event for the behaviour graph when a friend is attacked, with this friend.</summary>
    public const string FRIEND_ATTACKED = "FriendAttacked";

    private const float EffectSeconds = 3;

    private readonly Subject<DamageData> _onDamage = new();

    [Inject]
    private readonly IUiCharactersIndicatorViewPresenter _charactersIndicatorViewPresenter = null!;

    private bool _isDeathSelf;
    private TimedCall? _invulnerabilityTimer;

    public ReactiveProperty<float> Health { get; } = new(0);

    public float HealthAfterApplyDamage { get; private set; }

    /// <summary>The last unit that attacked this one.</summary>
    public CharacterView? Damaging { get; private set; }

    /// <summary>The last attacker of any kind, such as a tower. Null if the last damage had no attacker.</summary>
    public IAttacking? DamagingLast { get; private set; }

    public bool IsInInvulnerabilityDamageState { get; private set; }

    public Observable<DamageData> OnDamage => _onDamage;

    public bool IsDeath => Read<bool>(BlackBoardNames.IS_DEATH);

    /// <summary>Whether the unit has died and was revived.</summary>
    public bool IsRevived { get; set; }

    public Template<FeedbackPlayer>? FeedbackAttack { get; init; }

    public Template<FeedbackPlayer>? FeedbackDamage { get; init; }

    public Template<FeedbackPlayer>? FeedbackDeath { get; init; }

    /// <summary>
    /// Sets the health, unless the unit is invulnerable. The value on the blackboard is only lowered here, so code that heals
    /// the unit has to raise it as well.
    /// </summary>
    public void SetHealth(float value)
    {
        if (value < Read<float>(BlackBoardNames.CURRENT_HEALTH))
            Blackboard.Set(BlackBoardNames.CURRENT_HEALTH, value);

        if (IsInInvulnerabilityDamageState)
            Blackboard.Set(BlackBoardNames.CURRENT_HEALTH, Health.Value);
        else
            Health.Value = value;
    }

    public void ApplyDamage(DamageData data, bool isBaseTarget)
    {
        // Armour doesn't reduce damage without an attacker.
        if (IsMainPlayer && data.Damaging is not null)
            data = data with { Damage = data.Damage * (1 - Protection) };
        HealthAfterApplyDamage = Health.Value - data.Damage;

        // The attacker is set before the graph changes the health, since observers of the health read it.
        Damaging = data.Damaging as CharacterView ?? Damaging;
        GraphRunner?.Raise(DAMAGE, data.Damage);
        Clips.Play(UnitAnimations.Damage);

        if (data.Damaging is CharacterView attacker)
        {
            Blackboard.Set(BlackBoardNames.DAMAGING, attacker);
            GraphRunner?.Raise(DAMAGING_EVENT, attacker);
        }

        DamagingLast = data.Damaging;
        _onDamage.OnNext(data);
        _signalBus.Fire(new SignalPlaySoundFx(IsMainPlayer ? Kind.SoundDamageUnit : data.Sound ?? Kind.SoundDamageUnit));
        PlayFeedback(FeedbackDamage);
    }

    /// <summary>Kills the unit without an attacker.</summary>
    public void DeathSelf()
    {
        ApplyDamage(new DamageData(MaxHealth, Damaging: null), isBaseTarget: true);
        // The unit only dies in the next update of its graph, which is when this is read.
        _isDeathSelf = true;
    }

    /// <summary>Called by the behaviour graph when no health is left. The signal removes the unit immediately.</summary>
    public void Death()
    {
        if (IsMainPlayer)
        {
            _charactersIndicatorViewPresenter.HideMaxStackIndicator();
            PlayFeedback(FeedbackDeath);
        }

        if (Kind.DeathVfx is { } effect && _animationHelpers is [var helper, ..])
            helper.VfxCreate(effect, AnimationHelper.DeathAnchor, detachFromParent: true, alignWithParent: false);

        _signalBus.Fire(new SignalCharacterDeath(this, _isDeathSelf));
        _signalBus.Fire<SignalSaveGame>();
        _isDeathSelf = false;
    }

    public void RestoreHp()
    {
        SetHealth(MaxHealth);
        Blackboard.Set(BlackBoardNames.CURRENT_HEALTH, MaxHealth);
        _poolController.Spawn(Kind.RestoreHpVfx, Transform, EffectSeconds);
    }

    public void SetInvulnerabilityDamage()
    {
        // The shield is spawned without a lifetime, since the timer below destroys it.
        var shieldParent = _animationHelpers.FirstOrDefault()?.GetTransformByName("ShieldSpawnRoot") ?? Transform;
        var shield = _poolController.Spawn(Kind.ShieldVfx, shieldParent);
        IsInInvulnerabilityDamageState = true;
        _invulnerabilityTimer?.Kill();
        _invulnerabilityTimer = Loop.Timers.After(_gameData.invulnerabilityDamageTime, () =>
        {
            shield?.Destroy();
            IsInInvulnerabilityDamageState = false;
        }).EndWith(this);
    }

    /// <summary>Plays feedback, but only for the hero.</summary>
    public void PlayFeedback(Template<FeedbackPlayer>? feedback)
    {
        if (IsMainPlayer && feedback is not null)
            _signalBus.Fire(new SignalPlayFeedback(feedback));
    }

    public void ShowAdStartRestoreHp() =>
        _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialHealAfterCombat));
}
