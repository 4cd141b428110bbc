using R3;

namespace Game.World;

/// <summary>
/// Detects the hero in an area. By default, he has to stop there, so that nothing happens when he walks through. What the
/// zone does is up to its subscribers.
/// </summary>
public class TriggerZone : ZoneView, IClickable
{
    /// <summary>Tag of the hero's collider.</summary>
    public const string HeroTag = "PlayerLeader";

    /// <summary>
    /// Seconds for which a zone counts as new after it has appeared: a little over ten frames at 30 frames per second.
    /// </summary>
    private const double FirstActivateSeconds = 10.5 / 30;

    /// <summary>
    /// Minimum number of frames for which a zone counts as new. A visitor is only detected within a few frames, and these can
    /// take longer than <see cref="FirstActivateSeconds"/> on a slow computer.
    /// </summary>
    private const int FirstActivateFrames = 4;

    /// <summary>Maximum speed at which a visitor counts as standing, in world units per second.</summary>
    private const float StopToActivateSpeedTolerance = 0.1f;

    /// <summary>
    /// Seconds that a visitor has to stand in any zone. While the player changes from one movement key to another, the hero
    /// stops for a few frames.
    /// </summary>
    private const float MinStandingSeconds = 0.1f;

    private readonly Subject<Collider?> _onActivate = new();
    private readonly Subject<Collider?> _onDeactivate = new();
    private readonly Subject<bool> _onShow = new();
    private readonly Subject<Unit> _onWaitStart = new();
    private Collider? _visitor;
    private Vector3 _lastVisitorPosition;
    private float? _standingSeconds;
    private (double Time, long Frame) _appearedAt = (double.NegativeInfinity, long.MinValue);
    private bool _canActivate = true;
    private bool _skipsWait;
    private bool? _isShown;
    private ZoneGrowth? _growth;

    /// <summary>Whether the zone was activated and hasn't been left since.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Whether the ground mark is hidden at first.</summary>
    public bool HideOnStart { get; init; }

    public bool StopToActivate { get; init; } = true;

    /// <summary>Whether the visitor has to stand still for <see cref="StopToActivateTime"/>.</summary>
    public bool UseStopToActivateTimer { get; init; }

    /// <summary>Seconds that the visitor has to stand still, if <see cref="UseStopToActivateTimer"/> is set.</summary>
    public float StopToActivateTime { get; init; } = 0.1f;

    /// <summary>
    /// Whether the visitor has to leave the zone, or the player has to click it, before it can be activated again. The card of
    /// a new building hides the hero, and a window that the player has closed before shouldn't open again after it.
    /// </summary>
    public bool RequireExit { get; set; }

    public bool NeedCheckTag { get; init; } = true;

    public string ActivateTag { get; init; } = HeroTag;

    /// <summary>The ground mark.</summary>
    public MeshRenderer? MeshRenderer { get; init; }

    /// <summary>Additional callback for each activation.</summary>
    public Action? OnActivateEvent { get; set; }

    public Action? OnDeactivateEvent { get; set; }

    /// <summary>Whether the zone has only just appeared, so that anyone who is detected now was there before it.</summary>
    public bool HasJustAppeared => Loop.Clock.UnscaledTime - _appearedAt.Time <= FirstActivateSeconds
        || Loop.Clock.Frame <= _appearedAt.Frame + FirstActivateFrames;

    /// <summary>Whether the zone has appeared under the hero. It doesn't react until he has left it.</summary>
    public bool HasAppearedUnderHero { get; private set; }

    /// <summary>Fraction of the required time that the visitor has been standing here, from 0 to 1.</summary>
    public float StandingProgress => IsActive ? 0 : Math.Clamp((_standingSeconds ?? 0) / StopToActivateTime, 0, 1);

    /// <summary>
    /// Whether the zone reacts to the hero stopping there. Automatic paths of the hero don't end in such zones.
    /// </summary>
    public bool ReactsToStoppingHero => StopToActivate && ActivateTag == HeroTag;

    /// <summary>Returns whether the zone can be activated now. If not, the visitor waits. Null if it always can.</summary>
    public Func<bool>? IsReady { get; set; }

    /// <summary>Returns whether the visitor could give or get anything here now. Null if that is always the case.</summary>
    public Func<bool>? IsUseful { get; set; }

    /// <summary>
    /// Returns whether the player has clicked on this zone. Its sign is readable then while the hero is on his way.
    /// </summary>
    public Func<bool>? IsChosen { get; set; }

    /// <summary>Whether the hero gives goods away here.</summary>
    public bool TakesGoods { get; set; }

    /// <summary>Returns whether the price of the current mission is paid here. Clicks near the zone then select it.</summary>
    public Func<bool>? IsNeededForMission { get; set; }

    public Observable<Collider?> OnActivate => _onActivate;

    /// <summary>The collider is null if the visitor has disappeared inside the zone.</summary>
    public Observable<Collider?> OnDeactivate => _onDeactivate;

    public Observable<bool> OnShow => _onShow;

    /// <summary>Raised when a visitor has stopped and only has to keep standing to activate the zone.</summary>
    public Observable<Unit> OnWaitStart => _onWaitStart;

    /// <summary>Animation of the icon at each payment.</summary>
    public Tween? PunchScaleTween { get; set; }

    /// <summary>Animation of the goods that are flying into or out of the zone.</summary>
    public Tween? CurrencyTween { get; set; }

    /// <summary>Animation of the pile that is flying to the hero.</summary>
    public Sequence? DropInPlayerSequence { get; set; }

    SceneComponent? IClickable.VisiblePart => ReactsToStoppingHero ? this : null;

    (float Height, float Radius) IClickable.ClickArea => (0, 1);

    TriggerZone IClickable.Zone => this;

    private ZoneGrowth Growth => _growth ??= new ZoneGrowth(this);

    public void Show(bool isVisible)
    {
        if (_isShown == isVisible)
            return;

        _isShown = isVisible;
        Object.Active = isVisible;
        for (var i = 0; i < Object.Children.Count; i++)
            Object.Children[i].Active = isVisible;

        if (isVisible)
            Growth.Begin();
        else
            Growth.End();

        _onShow.OnNext(isVisible);
    }

    /// <summary>Marks the zone as new: a visitor who is already there has to leave it before it reacts.</summary>
    public void SetFirstActivate() => _appearedAt = (Loop.Clock.UnscaledTime, Loop.Clock.Frame);

    public void ResetState()
    {
        _visitor = null;
        HasAppearedUnderHero = false;
        _standingSeconds = null;
        _skipsWait = false;
        IsActive = false;
    }

    /// <summary>Activates the zone without any further waiting for a visitor who stands in it.</summary>
    public void SkipWait() => _skipsWait = true;

    /// <summary>Activates the zone again if the visitor is still there, even if he would have to leave it first.</summary>
    public void Repeat()
    {
        _canActivate = true;
        HasAppearedUnderHero = false;
        if (!IsActive)
            return;

        IsActive = false;

        // The visitor may leave before the zone is activated again.
        _onDeactivate.OnNext(_visitor);
    }

    /// <summary>Clears <see cref="CurrencyTween"/>, unless it is another one by now.</summary>
    public void ClearCurrencyTween(Tween flight)
    {
        if (CurrencyTween == flight)
            CurrencyTween = null;
    }

    protected override void OnCreated()
    {
        Loop.Module<ComponentRegistry<TriggerZone>>().Add(this);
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
        // Zones that take goods may appear where the hero happens to stand. Those that give something react at once.
        if (TakesGoods)
            SetFirstActivate();
    }

    protected override void OnDisabled() => ResetState();

    protected override void OnDestroyed() => Loop.Module<ComponentRegistry<TriggerZone>>().Remove(this);

    protected override void OnUpdate()
    {
        // The zone stays new behind a window: the card of a new building can hide the hero before he is detected here.
        if (HasJustAppeared && Loop.Module<FocusNavigator>().CapturesKeys)
            SetFirstActivate();

        if (_visitor is { IsRunning: true } visitor && visitor.Exists())
            ActivateIfStanding(visitor);
        else if (IsActive && NeedCheckTag)
            Deactivate(visitor: null);
    }

    private bool IsAccepted(Collider visitor) => !NeedCheckTag || visitor.Tag == ActivateTag;

    private void Enter(Collider visitor)
    {
        if (!Object.IsActiveInHierarchy || !IsAccepted(visitor))
            return;

        // A visitor who was only hidden hasn't left.
        if (visitor != _visitor)
        {
            _canActivate = true;
            if (NeedCheckTag)
            {
                _visitor = visitor;
                HasAppearedUnderHero = HasJustAppeared;
            }
        }

        if (!StopToActivate)
            CheckActivate(visitor);
    }

    private void Leave(Collider visitor)
    {
        if (!Object.IsActiveInHierarchy || !IsAccepted(visitor))
            return;

        _canActivate = true;
        if (IsActive)
            Deactivate(visitor);

        if (visitor == _visitor)
        {
            _visitor = null;
            HasAppearedUnderHero = false;
            _standingSeconds = null;
            _skipsWait = false;
        }
    }

    /// <summary>Activates the zone when the visitor has been standing there long enough.</summary>
    private void ActivateIfStanding(Collider visitor)
    {
        // While the game is paused, the speed says nothing about whether the hero has stopped.
        if (!_canActivate || HasAppearedUnderHero || IsActive || !StopToActivate || Clock.Delta <= 0
            || IsReady?.Invoke() == false)
        {
            return;
        }

        // Waits until the player has closed his window and the camera is back. Otherwise, the zone could open a window in front
        // of what he sees.
        if (ReactsToStoppingHero && (Loop.Module<FocusNavigator>().CapturesKeys || Loop.Module<HudAreas>().IsPartlyHidden))
            return;

        // When another window takes the focus, the hero stops wherever he is, and the player doesn't see what he pays there.
        if (TakesGoods && Loop.Module<InputDevices>().Now.HasLostFocus && IsChosen?.Invoke() != true)
            return;

        var position = visitor.Transform.Position;
        var speed = Vector3.Distance(position, _lastVisitorPosition) / Clock.Delta;
        _lastVisitorPosition = position;
        if (speed > StopToActivateSpeedTolerance)
        {
            _standingSeconds = null;
            return;
        }

        if (UseStopToActivateTimer && _standingSeconds is null)
            _onWaitStart.OnNext(Unit.Default);

        _standingSeconds = (_standingSeconds ?? 0) + Clock.Delta;
        var requiredSeconds = UseStopToActivateTimer ? StopToActivateTime : MinStandingSeconds;
        if (_standingSeconds >= requiredSeconds || _skipsWait)
            CheckActivate(visitor);
    }

    private void CheckActivate(Collider visitor)
    {
        if (IsActive)
            return;

        IsActive = true;
        _standingSeconds = null;
        _skipsWait = false;
        _onActivate.OnNext(visitor);
        OnActivateEvent?.Invoke();
    }

    private void Deactivate(Collider? visitor)
    {
        _standingSeconds = null;
        IsActive = false;
        _onDeactivate.OnNext(visitor);
        OnDeactivateEvent?.Invoke();
        if (RequireExit)
            _canActivate = false;
    }
}
