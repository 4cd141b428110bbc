using R3;

namespace Game.World;

/// <summary>
/// Knows when the hero stands in it. Walking across does nothing: he has to stop. What a zone is for is the business of
/// those who listen to it.
/// </summary>
public class TriggerZone : ZoneView, IClickable
{
    /// <summary>Of the hero's body.</summary>
    public const string HeroTag = "PlayerLeader";

    /// <summary>
    /// Whoever stands there is noticed within a few frames, which on a slow machine take longer than that.
    /// </summary>
    private const double FirstActivateSeconds = 10.5 / 30;
    private const int FirstActivateFrames = 4;

    /// <summary>Units. Whoever has gone so far and stops again in the zone means it.</summary>
    private const float Step = 0.7f;

    /// <summary>Units per second at which somebody counts as standing.</summary>
    private const float StopToActivateSpeedTolerance = 0.1f;

    private readonly Subject<Collider?> _onActivate = new();
    private readonly Subject<Collider?> _onDeactivate = new();
    private readonly Subject<bool> _onShow = new();
    private readonly Subject<Unit> _onConsider = new();
    private Collider? _tracked;
    private Vector3 _oldPosition;
    private float? _stood;
    private (double Time, long Frame) _appeared = (double.NegativeInfinity, long.MinValue);
    private Vector3? _foundAt;
    private bool _canActivate = true;
    private bool _isAgreed;
    private bool? _isShow;
    private ZoneGrowth? _growth;

    /// <summary>The zone was entered and not yet left.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The ground mark appears only when somebody shows it.</summary>
    public bool HideOnStart { get; init; }

    public bool StopToActivate { get; init; } = true;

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
    public bool HasJustAppeared => Loop.Clock.UnscaledTime - _appeared.Time <= FirstActivateSeconds
        || Loop.Clock.Frame <= _appeared.Frame + FirstActivateFrames;

    /// <summary>It has appeared under the hero, and he hasn't taken a step since.</summary>
    public bool IsUnasked => _foundAt is not null;

    /// <summary>How much of the time is over that somebody has to stand here, from 0 to 1.</summary>
    public float Consideration => IsActive ? 0 : Math.Clamp((_stood ?? 0) / StopToActivateTime, 0, 1);

    /// <summary>Something happens where the hero stops, so nobody leads him there by chance.</summary>
    public bool IsForHeroWhoStops => StopToActivate && ActivateTag == HeroTag;

    /// <summary>Whether the visitor would bring or get anything here now; null where there is always something to do.</summary>
    public Func<bool>? HasUseFor { get; set; }

    /// <summary>He was sent here by a click on it, and reads on the way what is written there.</summary>
    public Func<bool>? IsChosen { get; set; }

    /// <summary>Something is taken from him here.</summary>
    public bool IsTaking { get; set; }

    /// <summary>His task is done here: whoever clicks close by means this.</summary>
    public Func<bool>? IsForTask { get; set; }

    public Observable<Collider?> OnActivate => _onActivate;

    /// <summary>Brings nobody if the visitor has vanished within the zone.</summary>
    public Observable<Collider?> OnDeactivate => _onDeactivate;

    public Observable<bool> OnShow => _onShow;

    /// <summary>Somebody has stopped here, and only has to stand on for the zone to react.</summary>
    public Observable<Unit> OnConsider => _onConsider;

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

    SceneComponent? IClickable.Look => IsForHeroWhoStops ? this : null;

    (float Height, float Radius) IClickable.Reach => (CanvasTriggerZone?.Height ?? CanvasTriggerZone.Upright, 1.35f);

    TriggerZone IClickable.Mark => this;

    private ZoneGrowth Growth => _growth ??= new ZoneGrowth(this);

    public void Show(bool value)
    {
        if (_isShow == value)
            return;
        _isShow = value;
        Object.Active = value;
        for (var i = 0; i < Object.Children.Count; i++)
            Object.Children[i].Active = value;
        if (value)
            Growth.Begin();
        else
            Growth.End();
        _onShow.OnNext(value);
    }

    /// <summary>The zone appears just now: whoever stands there already has to take a step first.</summary>
    public void SetFirstActivate() => _appeared = (Loop.Clock.UnscaledTime, Loop.Clock.Frame);

    public void ResetState()
    {
        (_tracked, _foundAt, _stood, _isAgreed) = (null, null, null, false);
        IsActive = false;
    }

    /// <summary>Whoever has read what is asked here, and says yes, needn't stand any longer.</summary>
    public void Agree() => _isAgreed = true;

    protected override void OnCreated()
    {
        Loop.Module<Roster<TriggerZone>>().Add(this);
        if (BoxCollider is { } box)
        {
            box.Entered += Enter;
            box.Left += Leave;
        }

        if (HideOnStart && MeshRenderer is not null)
            MeshRenderer.Enabled = false;
    }

    protected override void OnEnabled()
    {
        // What takes something may appear where he happens to stand. What he has fought for is his at once.
        if (IsTaking)
            SetFirstActivate();
    }

    protected override void OnDisabled() => ResetState();

    protected override void OnDestroyed() => Loop.Module<Roster<TriggerZone>>().Remove(this);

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
        _canActivate = true;
        if (isHero)
            (_tracked, _foundAt) = (visitor, HasJustAppeared ? visitor.Transform.Position : null);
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
        if (!StopToActivate || visitor != _tracked)
            return;
        (_tracked, _foundAt, _stood, _isAgreed) = (null, null, null, false);
    }

    private void CheckStopped(Collider visitor)
    {
        // Nobody moves while the game is held, which says nothing about who wants to.
        if (!_canActivate || IsActive || !StopToActivate || Clock.Delta <= 0)
            return;
        var position = visitor.Transform.Position;
        var speed = Vector3.Distance(position, _oldPosition) / Clock.Delta;
        _oldPosition = position;
        if (_foundAt is { } place && Vector3.Distance(place, position) < Step)
            return;
        _foundAt = null;
        if (speed > StopToActivateSpeedTolerance)
        {
            _stood = null;
            return;
        }

        if (UseStopToActivateTimer && _stood is null)
            _onConsider.OnNext(Unit.Default);
        _stood = (_stood ?? 0) + Clock.Delta;
        if (!UseStopToActivateTimer || _stood >= StopToActivateTime || _isAgreed)
            CheckActivate(visitor);
    }

    private void CheckActivate(Collider visitor)
    {
        if (IsActive || !Counts(visitor))
            return;
        (IsActive, _stood, _isAgreed) = (true, null, false);
        _onActivate.OnNext(visitor);
        OnActivateEvent?.Invoke();
    }

    private void Deactivate(Collider? visitor)
    {
        _stood = null;
        IsActive = false;
        _onDeactivate.OnNext(visitor);
        OnDeactivateEvent?.Invoke();
        if (RequireExit)
            _canActivate = false;
    }
}
