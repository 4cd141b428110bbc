using Game.Effects;
using Game.Rewards;
using Game.Saves;
using R3;

namespace Game.Units;

/// <summary>
/// Health and its end. The behaviour graph hears of each hit and keeps the rule: it lowers the health, and lets the unit
/// die from its own update, when the hit is over.
/// </summary>
public partial class CharacterView
{
    /// <summary>What the graph hears of, with the damage.</summary>
    public const string DAMAGE = "Damage";

    /// <summary>Comes with the unit that has struck this one.</summary>
    public const string DAMAGING_EVENT = "DamagingEvent";

    /// <summary>Comes with the friend who was struck.</summary>
    public const string FRIEND_ATTACKED = "FriendAttacked";

    private const double EffectSeconds = 3;

    private readonly Subject<DamageData> _onDamage = new();

    [Inject]
    private readonly IUiCharactersIndicatorViewPresenter _indicators = null!;

    private bool _isDeathSelf;
    private TimedCall? _invulnerability;

    public ReactiveProperty<float> Health { get; } = new(0);

    public float HealthAfterApplyDamage { get; private set; }

    /// <summary>The last unit that struck this one.</summary>
    public CharacterView? Damaging { get; private set; }

    /// <summary>The last one of any kind; null if there was nobody behind the damage.</summary>
    public IAttacking? DamagingLast { get; private set; }

    public bool IsInInvulnerabilityDamageState { get; private set; }

    public Observable<DamageData> OnDamage => _onDamage;

    public bool IsDeath => Read<bool>(BlackBoardNames.IS_DEATH);

    /// <summary>It has fallen before.</summary>
    public bool IsRevived { get; set; }

    public Template<FeedbackPlayer>? FeedbackAttack { get; init; }

    public Template<FeedbackPlayer>? FeedbackDamage { get; init; }

    public Template<FeedbackPlayer>? FeedbackDeath { get; init; }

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
        // Damage without anybody behind it is meant as it is.
        if (IsMainPlayer && data.Damaging is not null)
            data = data with { Damage = data.Damage * (1 - Protection) };
        HealthAfterApplyDamage = Health.Value - data.Damage;
        GraphRunner?.Raise(DAMAGE, data.Damage);
        Clips.Play("damage");
        if (data.Damaging is CharacterView attacker)
        {
            Damaging = attacker;
            Blackboard.Set(BlackBoardNames.DAMAGING, attacker);
            GraphRunner?.Raise(DAMAGING_EVENT, attacker);
        }

        DamagingLast = data.Damaging;
        _onDamage.OnNext(data);
        _signalBus.Fire(new SignalPlaySoundFx(IsMainPlayer ? Kind.SoundDamageUnit : data.Sound ?? Kind.SoundDamageUnit));
        PlayFeedback(FeedbackDamage);
    }

    /// <summary>Falls without anybody's doing.</summary>
    public void DeathSelf()
    {
        ApplyDamage(new DamageData(MaxHealth, null), isBaseTarget: true);
        _isDeathSelf = true;
    }

    /// <summary>Whoever keeps the units takes this one away at once.</summary>
    public void Death()
    {
        if (IsMainPlayer)
        {
            _indicators.HideMaxStackIndicator();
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
        _poolController.Spawn(Kind.RestoreHpVfx, Transform)?.DestroyAfter(EffectSeconds);
    }

    public void SetInvulnerabilityDamage()
    {
        // No pooled effect: that would be back in its pool before the shield is gone, or be missed there.
        var place = _animationHelpers.FirstOrDefault()?.GetTransformByName("ShieldSpawnRoot") ?? Transform;
        var shield = _poolController.Spawn(Kind.ShieldVfx, place);
        IsInInvulnerabilityDamageState = true;
        _invulnerability?.Kill();
        _invulnerability = Loop.Timers.AfterUnscaled(_gameData.invulnerabilityDamageTime, () =>
        {
            shield?.Destroy();
            IsInInvulnerabilityDamageState = false;
        }).EndWith(this);
    }

    /// <summary>Only the player feels what happens to his own hero.</summary>
    public void PlayFeedback(Template<FeedbackPlayer>? feedback)
    {
        if (IsMainPlayer && feedback is not null)
            _signalBus.Fire(new SignalPlayFeedback(feedback));
    }

    public void ShowAdStartRestoreHp() =>
        _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialHealAfterCombat));
}
