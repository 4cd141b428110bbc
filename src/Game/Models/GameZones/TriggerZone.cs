using System.Numerics;
using Engine.Animation;
using Engine.Drawing;
using Engine.Loop;
using Engine.Physics;
using Engine.Scenes;
using Engine.Tweens;
using Game.UiViews;
using R3;

namespace Game.Models.GameZones;

/// <summary>
/// Knows when the hero stands in it. Walking across does nothing: he has to stop. What a zone is for is the business of
/// those who listen to it.
/// </summary>
public class TriggerZone : ZoneView
{
    /// <summary>Of the hero's body.</summary>
    public const string HeroTag = "PlayerLeader";

    private const float ShowSeconds = 0.2f;

    /// <summary>A little over ten frames: whoever stands there is noticed within a few of them.</summary>
    private const double FirstActivateSeconds = 10.5 / 30;

    private readonly Subject<Collider?> _onActivate = new();
    private readonly Subject<Collider?> _onDeactivate = new();
    private readonly Subject<bool> _onShow = new();
    private Collider? _tracked;
    private Vector3 _oldPosition;
    private TimedCall? _stopWait;
    private double _firstActivateTime = double.NegativeInfinity;
    private bool _canActivate = true;
    private bool? _isShow;
    private Vector3? _startScale;
    private Sequence? _showTween;
    private UiBuildingNeedResources? _needResources;

    /// <summary>The zone was entered and not yet left.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The ground mark appears only when somebody shows it.</summary>
    public bool HideOnStart { get; init; }

    public bool StopToActivate { get; init; } = true;

    /// <summary>Units per second at which somebody counts as standing.</summary>
    public float StopToActivateSpeedTolerance { get; init; } = 0.1f;

    /// <summary>Standing for a moment isn't enough.</summary>
    public bool UseStopToActivateTimer { get; init; }

    /// <summary>Seconds.</summary>
    public float StopToActivateTime { get; init; } = 0.1f;

    /// <summary>Whoever was in the zone has to leave it before it reacts again.</summary>
    public bool RequireExit { get; init; }

    public bool NeedCheckTag { get; init; } = true;

    public string ActivateTag { get; init; } = HeroTag;

    /// <summary>The ground mark.</summary>
    public MeshRenderer? MeshRenderer { get; init; }

    /// <summary>Further things that happen with each visit.</summary>
    public Action? OnActivateEvent { get; set; }

    public Action? OnDeactivateEvent { get; set; }

    /// <summary>Whoever enters now has stood here before there was a zone.</summary>
    public bool HasJustAppeared => Loop.Clock.UnscaledTime - _firstActivateTime <= FirstActivateSeconds;

    public Observable<Collider?> OnActivate => _onActivate;

    /// <summary>Brings nobody if the visitor has vanished within the zone.</summary>
    public Observable<Collider?> OnDeactivate => _onDeactivate;

    public Observable<bool> OnShow => _onShow;

    /// <summary>The icon that swells with every payment.</summary>
    public Tween? PunchScaleTween { get; set; }

    /// <summary>What flies into or out of the zone at the moment.</summary>
    public Tween? CurrencyTween { get; set; }

    /// <summary>A flight has ended. Another may have taken its place.</summary>
    public void Open(Tween flight)
    {
        if (CurrencyTween == flight)
            CurrencyTween = null;
    }

    /// <summary>The pile on its way to the hero.</summary>
    public Sequence? DropInPlayerSequence { get; set; }

    private Vector3 StartScale => _startScale ??= Transform.LocalScale;

    public void Show(bool value)
    {
        if (_isShow == value)
            return;
        _isShow = value;
        // Read before the first animation changes it.
        _ = StartScale;
        Object.Active = value;
        for (var i = 0; i < Object.Children.Count; i++)
            Object.Children[i].Active = value;
        if (value)
            Grow();
        else
            StopGrowing();
        _onShow.OnNext(value);
    }

    /// <summary>At once, and unnoticed by <see cref="Show"/> and its listeners.</summary>
    public void ShowSimple(bool value) => Object.Active = value;

    /// <summary>The zone appears just now: whoever stands there already has to leave and come back.</summary>
    public void SetFirstActivate() => _firstActivateTime = Loop.Clock.UnscaledTime;

    public void ResetState()
    {
        _tracked = null;
        IsActive = false;
    }

    protected override void OnCreated()
    {
        _ = StartScale;
        _needResources = Object.GetInChildren<UiBuildingNeedResources>(withInactive: true);
        if (BoxCollider is { } box)
        {
            box.Entered += Enter;
            box.Left += Leave;
        }

        if (HideOnStart && MeshRenderer is not null)
            MeshRenderer.Enabled = false;
    }

    protected override void OnDisabled()
    {
        StopWaiting();
        ResetState();
    }

    protected override void OnUpdate()
    {
        if (_tracked is { IsRunning: true } visitor && visitor.Exists())
            CheckStopped(visitor);
        else if (IsActive && NeedCheckTag)
            Deactivate(null);
    }

    private bool Counts(Collider visitor) => !NeedCheckTag || visitor.Tag == ActivateTag;

    private void Enter(Collider visitor)
    {
        if (!Object.IsActiveInHierarchy)
            return;
        var isHero = NeedCheckTag && visitor.Tag == ActivateTag;
        _canActivate = !isHero || !HasJustAppeared;
        if (!_canActivate)
            return;
        if (isHero)
            _tracked = visitor;
        if (!StopToActivate)
            CheckActivate(visitor);
    }

    private void Leave(Collider visitor)
    {
        if (!Object.IsActiveInHierarchy)
            return;
        _canActivate = true;
        if (IsActive && Counts(visitor))
            Deactivate(visitor);
        if (StopToActivate && visitor == _tracked)
            _tracked = null;
    }

    private void CheckStopped(Collider visitor)
    {
        // Nobody moves while the game is held, which says nothing about who wants to.
        if (!_canActivate || IsActive || !StopToActivate || Clock.Delta <= 0)
            return;
        var position = visitor.Transform.Position;
        var speed = Vector3.Distance(position, _oldPosition) / Clock.Delta;
        _oldPosition = position;
        if (speed > StopToActivateSpeedTolerance)
            StopWaiting();
        else if (!UseStopToActivateTimer)
            CheckActivate(visitor);
        else if (_stopWait is null)
            _stopWait = Loop.Timers.AfterUnscaled(StopToActivateTime, EndWait).EndWith(this);
    }

    private void EndWait()
    {
        _stopWait = null;
        if (_tracked.Exists())
            CheckActivate(_tracked);
    }

    private void StopWaiting()
    {
        _stopWait?.Kill();
        _stopWait = null;
    }

    private void CheckActivate(Collider visitor)
    {
        if (IsActive || !Counts(visitor))
            return;
        IsActive = true;
        _onActivate.OnNext(visitor);
        OnActivateEvent?.Invoke();
    }

    private void Deactivate(Collider? visitor)
    {
        StopWaiting();
        IsActive = false;
        _onDeactivate.OnNext(visitor);
        OnDeactivateEvent?.Invoke();
        if (RequireExit)
            _canActivate = false;
    }

    private void Grow()
    {
        if (_showTween is not null)
            return;
        Transform.LocalScale = Vector3.Zero;
        _showTween = new Sequence().Append(Transform.PopTo(StartScale)).Wait(ShowSeconds);
        if (_needResources is { } marker)
        {
            marker.Transform.LocalScale = Vector3.Zero;
            _showTween.Append(marker.Transform.PopTo(1));
        }

        _showTween.Unscaled().OnComplete(() => _showTween = null).EndWith(this);
    }

    private void StopGrowing()
    {
        if (_showTween is null)
            return;
        _showTween.Kill();
        _showTween = null;
        Transform.LocalScale = StartScale;
        if (_needResources is { } marker)
            marker.Transform.LocalScale = Vector3.One;
    }
}
