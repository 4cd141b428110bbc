using System.Numerics;
using Content.Levels;
using Content.Theme;
using Engine.Animation;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Physics;
using Engine.Scenes;
using Engine.Tweens;
using Engine.Ui;
using Game.Models.GameZones;
using R3;

namespace Content.Places;

/// <summary>
/// The mark of a zone on the ground. It wakes up when the hero walks in and lights up when he stands, so that the player
/// learns what zones want from him. What is written on it rises, lest the hero hide it; mere pictures lie on the plate,
/// under his feet.
/// </summary>
/// <param name="ring">Closes round the hero's feet before the zone takes anything.</param>
/// <param name="text">None for mere pictures, which nobody reads twice.</param>
internal sealed class ZoneFrame(TriggerZone zone, Tone tone, Image plate, Image frame, Image? ring, PlateText? text,
    Transform writing, ShownWhole view) : SceneComponent
{
    private const float Seconds = 0.18f;

    /// <summary>Units to each side of the middle: from there the hero hides what is written on the ground.</summary>
    private const float Hides = 0.85f;

    /// <summary>As above: so far he has to go until it comes down again.</summary>
    private const float Frees = 1;

    /// <summary>Of the middle of what is written, above the plate.</summary>
    private const float Height = 0.5f;

    /// <summary>Leans back like the camera, its lower edge on the front of the plate.</summary>
    private static readonly Vector3 OnGround = new(0, 0.78f, -0.05f);
    private static readonly Vector3 OverPlate = new(0, 0.01f, 0);

    /// <summary>So deep a picture on the ground looks as if it faced the camera.</summary>
    private static readonly float Depth = 1 / MathF.Sin(PlayCameras.Pitch * MathF.PI / 180);

    /// <summary>From the hero's feet.</summary>
    private static readonly Vector3 OverHero = new(0, 3.6f, 0);
    private static readonly Vector3 ToCamera = new(PlayCameras.Pitch, 0, 0);

    private static readonly Color Idle = Color.White.WithAlpha(0.85f);

    /// <summary>The hero, while he is here.</summary>
    private Collider? _visitor;

    /// <summary>The hero, if he was here before the zone and hasn't moved yet.</summary>
    private Collider? _found;

    protected override void OnCreated()
    {
        if (zone.BoxCollider is { } box)
        {
            box.Entered += visitor => HeroComes(visitor, true);
            box.Left += visitor => HeroComes(visitor, false);
        }

        zone.OnActivate.Subscribe(_ => Light(true)).EndWith(this);
        zone.OnDeactivate.Subscribe(_ => Light(false)).EndWith(this);
    }

    protected override void OnEnabled()
    {
        (_visitor, view.IsInUse, view.IsRaised) = (null, false, false);
        Transform.LocalScale = new Vector3(Canvas.WorldScale);
        (frame.RestColor, plate.Color) = (Idle, Color.White);
        (writing.LocalPosition, writing.LocalEulerAngles) = text is null
            ? (Transform.LocalPosition + OverPlate, Transform.LocalEulerAngles) : (OnGround, ToCamera);
        writing.LocalScale = new Vector3(1, text is null ? Depth : 1, 1) * Canvas.WorldScale;
        if (text is not null)
            (text.IsRaised, text.Board.Color) = (false, Color.Clear);
    }

    protected override void OnDisabled()
    {
        Tween.KillAll(this);
        writing.KillTweens();
    }

    protected override void OnUpdate()
    {
        // An empty plate would look forgotten, an empty frame is a place.
        plate.Enabled = view.IsSeen;
        if (view.IsAwaited && !zone.IsUnasked && _found.Exists())
            HeroComes(_found, true);
        if (ring is not null)
            ShowRing(ring);
        if (text is null)
            return;
        if (_visitor.Exists())
            view.Hero = _visitor.Transform.Position with { Y = Transform.Position.Y };
        var isHidden = _visitor.Exists()
            && MathF.Abs(_visitor.Transform.Position.X - Transform.Position.X) < (view.IsRaised ? Frees : Hides);
        if (isHidden == view.IsRaised)
            return;
        view.IsRaised = text.IsRaised = isHidden;
        text.Board.Color = isHidden ? Color.White : Color.Clear;
        // It swells where it is needed: on the way there it would cross the hero's face and sink into the ground.
        writing.LocalPosition = OnGround;
        writing.KillTweens();
        writing.PopTo(Canvas.WorldScale).Unscaled();
    }

    /// <summary>
    /// Nearer to the camera than the plate, what is written would be seen beside it at the sides of the picture.
    /// </summary>
    protected override void OnLateUpdate()
    {
        if (text is null || !view.IsSeen)
            return;
        if (view.IsRaised && _visitor.Exists())
            (writing.LocalPosition, view.AboveRaised) = (view.Hero - zone.Transform.Position + OverHero, text.Above);
        var way = Loop.Module<MainCamera>().View.Position - Transform.Position;
        text.RectOf().AnchoredPosition = new Vector2(way.X / way.Y * Height, 0) / Canvas.WorldScale;
    }

    private void HeroComes(Collider visitor, bool isNear)
    {
        if (visitor.Tag != zone.ActivateTag)
            return;
        view.IsAwaited = isNear && zone.IsUnasked;
        _found = view.IsAwaited ? visitor : null;
        if (view.IsInUse == isNear || view.IsAwaited)
            return;
        (_visitor, view.IsInUse) = (isNear ? visitor : null, isNear);
        Change.Value(() => frame.RestColor, isNear ? Tone.Reward.Light : Idle, Seconds,
            color => frame.RestColor = color)
            .Unscaled().For(this).EndWith(this);
        Transform.ScaleTo(Canvas.WorldScale * (isNear ? 1.06f : 1), Seconds).Eased(Ease.OutBack).Unscaled().For(this);
    }

    private void ShowRing(Image ring)
    {
        ring.Enabled = zone.Consideration > 0 && _visitor.Exists() && zone.HasUseFor?.Invoke() != false;
        if (!ring.Enabled)
            return;
        ring.Fill = zone.Consideration;
        var feet = Transform.InverseTransformPoint(_visitor!.Transform.Position);
        ring.RectOf().AnchoredPosition = new Vector2(feet.X, feet.Y);
    }

    private void Light(bool isActive) => Change
        .Value(() => plate.Color, isActive ? Color.Lerp(Color.White, tone.Light, 0.7f) : Color.White, Seconds,
            color => plate.Color = color)
        .Unscaled().For(this).EndWith(this);
}
