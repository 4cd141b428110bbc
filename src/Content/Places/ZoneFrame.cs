using Content.Levels;
using Content.Theme;
using Game.World;
using R3;

namespace Content.Places;

/// <summary>
/// The stone of a zone. Its frame lights up when the hero enters, and the stone itself when the zone is active, which
/// teaches players how zones work. The text moves aside so that the hero doesn't cover it.
/// </summary>
/// <param name="ring">Ring that fills around the stone before the zone takes anything.</param>
/// <param name="text">Null if the zone always shows the same icon.</param>
internal sealed class ZoneFrame(
    TriggerZone zone,
    Tone tone,
    Image frame,
    Image ring,
    ZoneSignContent? text,
    Canvas sheet,
    GroundSign view) : SceneComponent
{
    private const float FadeSeconds = 0.18f;

    /// <summary>Distance within which a stone without content becomes visible, in world units.</summary>
    private const float VisibleDistance = 2.8f;

    /// <summary>Strength of the glow of an active stone.</summary>
    private const float GlowStrength = 0.25f;

    /// <summary>
    /// Position of the sheet relative to the stone. Its lower edge is at the front of the stone, and it is tilted like the
    /// camera. For a camera that faces north.
    /// </summary>
    private static readonly Vector3 NorthOffset = new Vector3(0, 0, -0.7f)
        + Vector3.Transform(Vector3.UnitY, Rotations.Euler(FollowCameras.Pitch, 0, 0)) * (ZoneKinds.Size / 2 * WorldBoards.Scale);

    /// <summary>
    /// Distance by which the sheet is moved towards the camera, in world units. On slopes it would reach into the ground
    /// otherwise.
    /// </summary>
    private const float CameraOffset = 1;

    private readonly MeshRenderer _stone = zone.MeshRenderer!;

    private BoardSpot _spot = null!;

    /// <summary>The hero's collider while he is in the zone.</summary>
    private Collider? _visitor;

    private Vector3 SheetOffset => Vector3.Transform(NorthOffset, Loop.Module<MainCamera>().View.Heading);

    protected override void OnCreated()
    {
        _spot = new BoardSpot(Loop, view, sheet.Transform);
        if (zone.BoxCollider is { } box)
        {
            box.Entered += visitor => OnVisitorChange(visitor, true);
            box.Left += visitor => OnVisitorChange(visitor, false);
        }

        zone.OnActivate.Subscribe(_ => Light(true)).EndWith(this);
        zone.OnDeactivate.Subscribe(_ => Light(false)).EndWith(this);
    }

    protected override void OnEnabled()
    {
        _visitor = null;
        view.IsInUse = false;
        view.BoardArea = default;
        Loop.Module<MainCamera>().Updated += PlaceBoard;
        Transform.LocalScale = new Vector3(Canvas.WorldScale);
        frame.RestColor = Color.Clear;
        _stone.Glow = tone.Light.WithAlpha(0);
        sheet.Transform.LocalPosition = SheetOffset;
        sheet.Transform.LocalScale = new Vector3(Canvas.WorldScale * WorldBoards.Scale);
    }

    protected override void OnDisabled()
    {
        Loop.Module<MainCamera>().Updated -= PlaceBoard;
        Tween.KillAll(this);
        sheet.Transform.KillTweens();
    }

    protected override void OnUpdate()
    {
        ShowRing();

        // A zone that appears under the hero takes nothing until he steps off and on again. Only the price that the mission asks
        // for is visible before that.
        view.IsWaitingForExit &= zone.IsNeededForMission?.Invoke() != true;
        LightFrame((_visitor.Exists() && _stone.Visibility > 0)
            || Loop.Module<ArrowPriority>().Visible?.Object.Parent == zone.Object);
        if (text is null)
            return;

        view.HasContent = text.HasContent;
        ShowStone((!text.IsBlank && Loop.Module<Canvases>().WorldAlpha > 0) || IsBlankStoneVisible(text));

        // The board is already open while the hero is on his way after a click.
        var isOpen = _visitor.Exists() || zone.IsChosen?.Invoke() == true
            || (view.IsNear && !text.IsForVisitors && !zone.HasJustAppeared);
        if (isOpen != text.IsOpen)
        {
            text.IsOpen = sheet.IsAlwaysOnTop = isOpen;
            text.IsAside = false;
            view.BoardArea = default;
            _spot.Begin();
            Pop();
        }

        view.IsBlank = text.IsBlank;
    }

    private void PlaceBoard()
    {
        var place = SheetOffset;

        // Hidden text stays at its original position. Moved towards an earlier camera position, it might never become
        // visible again.
        if (view.IsSeen)
            place += CameraOffset * Vector3.Normalize(Loop.Module<MainCamera>().View.Position - Transform.Position);

        // New zones grow from a scale of 0, at which nothing can be measured.
        if (text is { IsOpen: true } && sheet.Transform.WorldScale.X > 0
            && ContentArea.On(text.Object, sheet.Transform) is { } area)
        {
            place += FindSpot(text, area, place);
        }

        // The zone is tilted like the ground.
        place = Vector3.Transform(place, Quaternion.Inverse(zone.Transform.Rotation));
        if (sheet.Transform.LocalPosition != place)
            sheet.Transform.LocalPosition = place;
    }

    /// <param name="middle">Position of the sheet relative to the stone.</param>
    /// <returns>The offset from this position.</returns>
    private Vector3 FindSpot(ZoneSignContent board, Rect area, Vector3 middle)
    {
        var offset = _spot.Find(zone.Transform.Position + middle, area, _visitor.Exists() ? zone.Transform.Position : null);
        view.BoardArea = _spot.IsOnStone ? default : _spot.Place;
        if (board.IsAside == _spot.IsOnStone)
        {
            // It grows at the new position instead of moving there, as it would cross the hero.
            board.IsAside = !_spot.IsOnStone;
            Pop();
        }

        return Vector3.Transform(new Vector3(offset, 0) * Canvas.WorldScale * WorldBoards.Scale, sheet.Transform.Rotation);
    }

    private void Pop()
    {
        sheet.Transform.KillTweens();
        sheet.Transform.PopTo(Canvas.WorldScale * WorldBoards.Scale).Unscaled();
    }

    private void OnVisitorChange(Collider visitor, bool isNear)
    {
        if (visitor.Tag != zone.ActivateTag)
            return;

        view.IsWaitingForExit = isNear && zone.HasAppearedUnderHero;
        if (view.IsInUse == isNear || view.IsWaitingForExit)
            return;

        _visitor = isNear ? visitor : null;
        view.IsInUse = isNear;
        Transform.ScaleTo(Canvas.WorldScale * (isNear ? 1.06f : 1), FadeSeconds).Eased(Ease.OutBack).Unscaled().For(this);
    }

    /// <summary>
    /// Whether a stone without content is visible: when the hero stands on it, when he is close and it has details, or when
    /// an arrow points to it.
    /// </summary>
    private bool IsBlankStoneVisible(ZoneSignContent text) => (_visitor.Exists() && _stone.Visibility > 0)
        || (text.HasContent && IsClose(Loop.Module<HeroLocator>().Hero)) || IsClose(Loop.Module<ArrowPriority>().Visible?.Object);

    private bool IsClose(SceneObject? one) => one is not null
        && Vector3.DistanceSquared(one.Transform.Position, Transform.Position) < VisibleDistance * VisibleDistance;

    private void ShowStone(bool value)
    {
        if (_stone.Visibility != (value ? 1 : 0))
            _stone.Visibility = Fade(_stone.Visibility, value);
    }

    /// <summary>Lights the frame at the stone on which the hero stands, and at the one to which the arrow points.</summary>
    private void LightFrame(bool value)
    {
        if (frame.RestColor.A != (value ? 1 : 0))
            frame.RestColor = Tone.Reward.Color.WithAlpha(Fade(frame.RestColor.A, value));
    }

    private float Fade(float alpha, bool isIn) =>
        Math.Clamp(alpha + Clock.UnscaledDelta / (isIn ? FadeSeconds : -FadeSeconds), 0, 1);

    private void ShowRing()
    {
        if (zone.UseStopToActivateTimer)
            ring.Fill = _visitor.Exists() && zone.HasUseFor?.Invoke() != false ? zone.StandingProgress : 0;
        ring.Enabled = ring.Fill > 0;
    }

    private void Light(bool isActive) => Change
        .Value(() => _stone.Glow, tone.Light.WithAlpha(isActive ? GlowStrength : 0), FadeSeconds, color => _stone.Glow = color)
        .Unscaled().For(this).EndWith(this);
}
