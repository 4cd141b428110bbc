using Game.Buildings;
using Game.Effects;
using Game.Guide;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Game.Battle;

/// <summary>Controls one use of a ballista, from the start of aiming until the last shot has hit.</summary>
public sealed class BallistaVolley(
    SignalBus signalBus,
    GameData gameData,
    IBuildingsProvider buildingsProvider,
    IInputProvider inputProvider,
    BallistaAiming ballistaAiming,
    BallistaXpGain ballistaXpGain,
    IUiBallistaViewPresenter ballistaViewPresenter,
    IUiSettingsOpenViewPresenter settingsOpenButton,
    IUiJoystickTutorialViewPresenter joystickTutorial,
    GameLoop loop)
    : IInitialize, IDisposable
{
    /// <summary>
    /// Seconds after the last shot until the use ends in any case. Otherwise, a lost bolt would block the hero forever.
    /// </summary>
    private const float MaxFlightSeconds = 7;

    private readonly Subject<GameEntity> _onStart = new();
    private readonly Subject<GameEntity> _onComplete = new();
    private GameEntity? _entity;
    private IDisposable? _inputBlock;
    private TimedCall? _aimUpdate;
    private TimedCall? _buttonCooldown;
    private TimedCall? _endTimer;

    public bool IsRunning => _entity is not null;

    public Observable<GameEntity> OnStart => _onStart;

    public Observable<GameEntity> OnComplete => _onComplete;

    public void Initialize()
    {
        ballistaViewPresenter.OnAttack.Subscribe(_ => Attack());
        signalBus.OnVictory(() =>
        {
            if (_entity is { Ballista.Data: { } ballista } entity && ballista.CurrentHitCount < ballista.BulletCount)
                AttackSequenceComplete(entity);
        });
    }

    public void Dispose()
    {
        foreach (var call in new[] { _aimUpdate, _buttonCooldown, _endTimer })
            call?.Kill();
    }

    public void Begin(GameEntity entity)
    {
        if (IsRunning)
            return;

        _entity = entity;
        var ballista = entity.Ballista.Data;
        ballista.CurrentBulletCount = ballista.BulletCount;
        ballista.CurrentHitCount = 0;

        settingsOpenButton.HidePanel();
        ballistaViewPresenter.ShowAttackButton(false, useAnimation: false);
        ballistaViewPresenter.SetInteractableAttackButton(true);
        ballistaViewPresenter.ShowPanel();

        PlaceMarker(ballista);

        // Stores the camera's current sway, which is restored at the end.
        ballista.SetCamera(ballista.Camera);
        if (ballista.Camera is { } camera)
            camera.Follow = ballista.TargetIndicator?.Transform ?? entity.Building.LevelView.Transform;
        _inputBlock ??= Disposable.Combine(inputProvider.SetMoveBlocked(), loop.Module<ArrowPriority>().HideAll());
        ShowSights(ballista, true);

        _onStart.OnNext(entity);
        _aimUpdate = loop.Timers.EveryFrame(() => Aim(entity));
        joystickTutorial.ActivateScreenHelp(() =>
        {
            ballistaViewPresenter.ActivateAttackButton(true);
            ballistaViewPresenter.ShowAttackButton(true, useAnimation: true);
        });
    }

    /// <summary>Called when the attack animation releases the bolt.</summary>
    public void Shoot(GameEntity entity)
    {
        if (entity != _entity || entity.Ballista.Data is not { TargetIndicator: { } marker } ballista)
            return;

        ballista.WeaponSelector?.CurrentWeapon?.WeaponData.AttackSettings?.Attack(entity.Building, marker,
            ballista.Damage, hit => BulletHit(entity, hit), weaponView: null);
    }

    /// <summary>Moves the target marker to the part of the island where the battle takes place.</summary>
    private void PlaceMarker(OcBallista ballista)
    {
        if (buildingsProvider.GetActiveOpenIsland() is not { } island)
            return;

        // If the island defines no zones, the ballista keeps its own ones.
        if (island.BallistaTargetIndicatorMoveZones.Count > 0)
            ballista.SwitchTargetIndicatorMoveZones(island.BallistaTargetIndicatorMoveZones);
        if (ballista.TargetIndicator is { } marker && island.BallistaTargetPoint is { } point && point.Exists())
            marker.Transform.Position = point.Transform.Position;
    }

    /// <summary>Shows or hides what the player needs to aim.</summary>
    private static void ShowSights(OcBallista ballista, bool isShown)
    {
        SceneComponent?[] sights = [ballista.Camera, ballista.TargetIndicator, ballista.TrajectoryLineRenderer];
        foreach (var part in sights)
            part?.Object.Active = isShown;
    }

    /// <summary>Updates the target. The attack button is only visible while the stick is released.</summary>
    private void Aim(GameEntity entity)
    {
        ballistaAiming.Aim(entity);
        if (entity.Ballista.Data.CurrentBulletCount > 0 && ballistaViewPresenter.IsAttackButtonActive)
            ballistaViewPresenter.ShowAttackButton(inputProvider.InputVector == default, useAnimation: true);
    }

    private void Attack()
    {
        if (_entity is not { } entity || entity.Ballista.Data is not { CurrentBulletCount: > 0 } ballista)
            return;

        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundBallistaAttack));
        _buttonCooldown?.Kill();
        EnableAttackButton(false);
        ballistaViewPresenter.RemoveFromBulletStorage(ballista.CurrentBulletCount);
        signalBus.Fire(new SignalPlayFeedback(ballista.FeedbackShot));
        entity.Building.LevelView.SetAnimationTrigger("attack");

        ballista.CurrentBulletCount--;
        if (ballista.CurrentBulletCount > 0)
        {
            _buttonCooldown = loop.Timers.After(ballista.AttackButtonReActivateDuration, () => EnableAttackButton(true));
            return;
        }

        ballistaViewPresenter.ShowAttackButton(false, useAnimation: true);
        _endTimer = loop.Timers.After(MaxFlightSeconds, () => AttackSequenceComplete(entity));
    }

    private void EnableAttackButton(bool isEnabled)
    {
        ballistaViewPresenter.ActivateAttackButton(isEnabled);
        ballistaViewPresenter.SetInteractableAttackButton(isEnabled);
    }

    private void BulletHit(GameEntity entity, HitData hit)
    {
        var ballista = entity.Ballista.Data;
        signalBus.Fire(new SignalPlayFeedback(ballista.FeedbackBulletHit));
        if (ballista.ShouldShowDamagePopup && ballista.TargetIndicator is { } marker)
            signalBus.Fire(new SignalShowMultiplyDamageIndicator(hit, marker.Transform.Position));

        ballista.CurrentHitCount++;
        if (ballista.CurrentHitCount == ballista.BulletCount)
            AttackSequenceComplete(entity);
    }

    /// <summary>Called when the last bolt has hit or was lost, or when the battle is won.</summary>
    private void AttackSequenceComplete(GameEntity entity)
    {
        ballistaViewPresenter.ShowAttackButton(false, useAnimation: true);
        _endTimer?.Kill();
        ballistaXpGain.ShowXp(entity, gameData.ballistaAfterAttackDuration);

        // Keeps later hits and a victory from completing it again. This comes after the experience, which can lead to a
        // level with more shots.
        var ballista = entity.Ballista.Data;
        ballista.CurrentBulletCount = 0;
        ballista.CurrentHitCount = ballista.BulletCount;
        _endTimer = loop.Timers.After(gameData.ballistaAfterAttackDuration, () => Finish(entity));
    }

    private void Finish(GameEntity entity)
    {
        var ballista = entity.Ballista.Data;
        ballista.ResetCamera();

        ballistaViewPresenter.HidePanel();
        joystickTutorial.Hide();
        settingsOpenButton.ShowPanel();
        BallistaXpGain.HideXp(ballista);
        ballistaViewPresenter.SetBulletStorage(ballista.BulletCount);

        _aimUpdate?.Kill();
        ballistaAiming.ResetHighlight();
        _entity = null;
        ShowSights(ballista, false);

        // Clicks during the volley were meant for the attack button, and not for the ground behind it.
        if (ballista.ActivateTriggerZone is { } zone)
            inputProvider.Choose(zone);
        _inputBlock?.Dispose();
        _inputBlock = null;
        _onComplete.OnNext(entity);
    }
}
