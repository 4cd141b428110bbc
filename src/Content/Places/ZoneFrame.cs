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
/// <param name="content">Null if the zone always shows the same icon.</param>
internal sealed class ZoneFrame(
    TriggerZone zone,
    Tone tone,
    Image frame,
    Image ring,
    ZoneSignContent? content,
    Canvas sheet,
    GroundSign groundSign) : SceneComponent
{
    private const float FadeSeconds = 0.18f;

    /// <summary>Size of the frame while the hero is on the stone, compared to its normal size.</summary>
    private const float VisitedScale = 1.06f;

    /// <summary>Distance within which a blank stone becomes visible, in world units.</summary>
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

    private readonly MeshRenderer _stoneRenderer = zone.MeshRenderer!;

    private BoardSpot _boardSpot = null!;

    /// <summary>The hero's collider while he is in the zone.</summary>
    private Collider? _visitor;

    private Vector3 SheetOffset => Vector3.Transform(NorthOffset, Loop.Module<MainCamera>().View.Heading);

    protected override void OnCreated()
    {
        _boardSpot = new BoardSpot(Loop, groundSign, sheet.Transform);
        if (zone.BoxCollider is { } box)
        {
            box.Entered += visitor => OnVisitorChange(visitor, hasEntered: true);
            box.Left += visitor => OnVisitorChange(visitor, hasEntered: false);
        }

        zone.OnActivate.Subscribe(_ => LightStone(isActive: true)).EndWith(this);
        zone.OnDeactivate.Subscribe(_ => LightStone(isActive: false)).EndWith(this);
    }

    protected override void OnEnabled()
    {
        _visitor = null;
        groundSign.IsInUse = false;
        groundSign.BoardArea = default;
        Loop.Module<MainCamera>().Updated += PlaceBoard;

        Transform.LocalScale = new Vector3(Canvas.WorldScale);
        frame.RestColor = Color.Clear;
        _stoneRenderer.Glow = tone.Light.WithAlpha(0);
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
        if (zone.IsNeededForMission?.Invoke() == true)
            groundSign.IsWaitingForExit = false;

        var isHeroOnStone = _visitor.Exists() && _stoneRenderer.Visibility > 0;
        LightFrame(isHeroOnStone || Loop.Module<ArrowPriority>().Visible?.Object.Parent == zone.Object);
        if (content is null)
            return;

        groundSign.HasContent = content.HasContent;
        var hasVisibleContent = !content.IsBlank && Loop.Module<Canvases>().WorldAlpha > 0;
        ShowStone(hasVisibleContent || IsBlankStoneVisible(content));

        var isOpen = ShouldBeOpen(content);
        if (isOpen != content.IsOpen)
        {
            sheet.IsAlwaysOnTop = isOpen;
            content.IsOpen = isOpen;
            content.IsBesideStone = false;
            groundSign.BoardArea = default;
            _boardSpot.Begin();
            Pop();
        }

        groundSign.IsBlank = content.IsBlank;
    }

    private bool ShouldBeOpen(ZoneSignContent signContent)
    {
        // The board is already open while the hero is on his way after a click.
        if (_visitor.Exists() || zone.IsChosen?.Invoke() == true)
            return true;

        return groundSign.IsNear && !signContent.IsForVisitors && !zone.HasJustAppeared;
    }

    private void PlaceBoard()
    {
        var offset = SheetOffset;

        // Hidden text stays at its original position. Moved towards an earlier camera position, it might never become
        // visible again.
        if (groundSign.IsSeen)
            offset += CameraOffset * Vector3.Normalize(Loop.Module<MainCamera>().View.Position - Transform.Position);

        // New zones grow from a scale of 0, at which nothing can be measured.
        if (content is { IsOpen: true } && sheet.Transform.WorldScale.X > 0
            && ContentArea.On(content.Object, sheet.Transform) is { } area)
        {
            offset += FindOffset(content, area, offset);
        }

        // The zone is tilted like the ground.
        offset = Vector3.Transform(offset, Quaternion.Inverse(zone.Transform.Rotation));
        if (sheet.Transform.LocalPosition != offset)
            sheet.Transform.LocalPosition = offset;
    }

    /// <param name="middle">Position of the sheet relative to the stone.</param>
    /// <returns>The offset from this position.</returns>
    private Vector3 FindOffset(ZoneSignContent board, Rect area, Vector3 middle)
    {
        var offset = _boardSpot.Find(zone.Transform.Position + middle, area, _visitor.Exists() ? zone.Transform.Position : null);
        groundSign.BoardArea = _boardSpot.IsOnStone ? default : _boardSpot.BoardArea;
        if (board.IsBesideStone == _boardSpot.IsOnStone)
        {
            // The board grows at the new position instead of moving there, as it would cross the hero.
            board.IsBesideStone = !_boardSpot.IsOnStone;
            Pop();
        }

        return Vector3.Transform(new Vector3(offset, 0) * Canvas.WorldScale * WorldBoards.Scale, sheet.Transform.Rotation);
    }

    private void Pop()
    {
        sheet.Transform.KillTweens();
        sheet.Transform.PopTo(Canvas.WorldScale * WorldBoards.Scale).Unscaled();
    }

    private void OnVisitorChange(Collider visitor, bool hasEntered)
    {
        if (visitor.Tag != zone.ActivateTag)
            return;

        groundSign.IsWaitingForExit = hasEntered && zone.HasAppearedUnderHero;
        if (groundSign.IsInUse == hasEntered || groundSign.IsWaitingForExit)
            return;

        _visitor = hasEntered ? visitor : null;
        groundSign.IsInUse = hasEntered;

        var scale = hasEntered ? VisitedScale : 1;
        Transform.ScaleTo(Canvas.WorldScale * scale, FadeSeconds).Eased(Ease.OutBack).Unscaled().For(this);
    }

    /// <summary>
    /// Whether a stone with nothing on it is visible: when the hero stands on it, when he is close and its board has content,
    /// or when the target of an arrow is close.
    /// </summary>
    private bool IsBlankStoneVisible(ZoneSignContent signContent) =>
        (_visitor.Exists() && _stoneRenderer.Visibility > 0)
        || (signContent.HasContent && IsClose(Loop.Module<HeroLocator>().Hero))
        || IsClose(Loop.Module<ArrowPriority>().Visible?.Object);

    private bool IsClose(SceneObject? sceneObject) => sceneObject is not null
        && Vector3.DistanceSquared(sceneObject.Transform.Position, Transform.Position) < VisibleDistance * VisibleDistance;

    private void ShowStone(bool isVisible)
    {
        if (_stoneRenderer.Visibility != (isVisible ? 1 : 0))
            _stoneRenderer.Visibility = Fade(_stoneRenderer.Visibility, isVisible);
    }

    /// <summary>Lights the frame at the stone on which the hero stands, and at the one to which the arrow points.</summary>
    private void LightFrame(bool isLit)
    {
        if (frame.RestColor.A != (isLit ? 1 : 0))
            frame.RestColor = Tone.Reward.Color.WithAlpha(Fade(frame.RestColor.A, isLit));
    }

    /// <summary>Returns the next opacity while something fades in or out.</summary>
    private float Fade(float alpha, bool isIn) =>
        Math.Clamp(alpha + Clock.UnscaledDelta / (isIn ? FadeSeconds : -FadeSeconds), 0, 1);

    private void ShowRing()
    {
        if (zone.UseStopToActivateTimer)
            ring.Fill = _visitor.Exists() && zone.IsUseful?.Invoke() != false ? zone.StandingProgress : 0;
        ring.Enabled = ring.Fill > 0;
    }

    private void LightStone(bool isActive)
    {
        var glow = tone.Light.WithAlpha(isActive ? GlowStrength : 0);
        Change.Value(() => _stoneRenderer.Glow, glow, FadeSeconds, color => _stoneRenderer.Glow = color)
            .Unscaled().For(this).EndWith(this);
    }
}
