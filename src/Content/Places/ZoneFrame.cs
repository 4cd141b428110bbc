using System.Numerics;
using Content.Levels;
using Content.Theme;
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
/// learns what zones want from him. What is written on it rises, lest the hero hide it.
/// </summary>
internal sealed class ZoneFrame(TriggerZone zone, Tone tone, Image plate, Image frame, Transform writing,
    ShownWhole view) : SceneComponent
{
    private const float Seconds = 0.18f;

    /// <summary>Leans back like the camera, its lower edge on the front of the plate.</summary>
    private static readonly Vector3 OnGround = new(0, 0.78f, -0.05f);
    private static readonly Vector3 OverHero = new(0, 3.1f, 0.2f);
    private static readonly Vector3 ToCamera = new(PlayCameras.Pitch, 0, 0);

    private static readonly Color Idle = Color.White.WithAlpha(0.85f);

    private bool _isHeroNear;

    /// <summary>Off for mere pictures, which nobody reads twice.</summary>
    public bool Rises { get; init; } = true;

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
        _isHeroNear = view.IsInUse = false;
        Transform.LocalScale = new Vector3(Canvas.WorldScale);
        (frame.RestColor, plate.Color) = (Idle, Color.White);
        (writing.LocalPosition, writing.LocalEulerAngles) = (OnGround, ToCamera);
    }

    protected override void OnDisabled()
    {
        Tween.KillAll(this);
        writing.KillTweens();
    }

    private void HeroComes(Collider visitor, bool isNear)
    {
        if (visitor.Tag != zone.ActivateTag || _isHeroNear == isNear)
            return;
        _isHeroNear = view.IsInUse = isNear;
        Change.Value(() => frame.RestColor, isNear ? Tone.Reward.Light : Idle, Seconds,
            color => frame.RestColor = color)
            .Unscaled().For(this).EndWith(this);
        Transform.ScaleTo(Canvas.WorldScale * (isNear ? 1.06f : 1), Seconds).Eased(Ease.OutBack).Unscaled().For(this);
        if (!Rises)
            return;
        writing.KillTweens();
        writing.LocalMoveTo(isNear ? OverHero : OnGround, Seconds * 1.5f).Eased(Ease.OutBack).Unscaled();
    }

    private void Light(bool isActive) => Change
        .Value(() => plate.Color, isActive ? Color.Lerp(Color.White, tone.Light, 0.7f) : Color.White, Seconds,
            color => plate.Color = color)
        .Unscaled().For(this).EndWith(this);
}
