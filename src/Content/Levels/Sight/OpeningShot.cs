using Game.App;
using Game.Buildings;
using Game.Ui;
using Game.World;

namespace Content.Levels;

/// <summary>
/// Shows the castle and the village in front of the sea, then moves the camera to the hero. Played when the game starts, and
/// when the player returns to a castle that has been upgraded. The HUD appears afterwards. Any input skips the shot.
/// </summary>
internal sealed class OpeningShot(BuildingView castle) : InjectedSceneComponent
{
    private const float HoldSeconds = 2;
    private const float GlideSeconds = 1.8f;
    private const float HudFadeSeconds = 0.4f;

    /// <summary>Duration of the movement to the hero if the player skips the shot, in seconds.</summary>
    private const float SkipSeconds = 0.5f;

    private const float Pitch = 18;
    private const float Distance = 46;

    private const float ForwardSpeed = 1.1f;

    private static readonly Vector3 FocusPoint = new(0, 1, 9);

    private readonly FadeGroup _hud = new();
    private float _seconds = -1;

    public void Construct(SignalBus signalBus) => signalBus.Subscribe<SignalLevelStart>(Begin).EndWith(this);

    public static void AddTo(Scene scene, BuildingView castle)
    {
        var rotation = Rotations.Euler(Pitch, 0, 0);
        scene.Add(new SceneObject("Opening shot")
        {
            Transform =
            {
                LocalRotation = rotation,
                LocalPosition = FocusPoint - Vector3.Transform(Vector3.UnitZ, rotation) * Distance,
            },
            Components = { new VirtualCamera { Priority = 10 }, new OpeningShot(castle) },
        });
    }

    protected override void OnUpdate()
    {
        if (_seconds < 0)
            return;

        _seconds += Clock.UnscaledDelta;
        Transform.LocalPosition += Transform.Forward * ForwardSpeed * Clock.UnscaledDelta;
        var director = Loop.Module<CameraDirector>();
        var camera = Get<VirtualCamera>()!;
        if (camera.Enabled && (_seconds > HoldSeconds || Loop.Module<InputDevices>().Now.IsTouched))
        {
            director.BlendSeconds = _seconds > HoldSeconds ? GlideSeconds : SkipSeconds;
            // If the player skips the shot, the time is moved forward, so that the HUD appears when the camera arrives.
            _seconds = HoldSeconds + GlideSeconds - director.BlendSeconds;
            camera.Enabled = false;
        }

        _hud.Alpha = Math.Clamp((_seconds - HoldSeconds - GlideSeconds + HudFadeSeconds) / HudFadeSeconds, 0, 1);
        Loop.Module<Canvases>().WorldAlpha = _hud.Alpha;

        // The HUD can't be clicked while it is invisible.
        _hud.BlocksPointer = _hud.Alpha > 0;
        if (_seconds >= HoldSeconds + GlideSeconds)
            Object.Destroy();
    }

    protected override void OnDestroyed()
    {
        Loop.Module<CameraDirector>().BlendSeconds = CameraDirector.DefaultBlendSeconds;
        Loop.Module<Canvases>().WorldAlpha = 1;
        if (_seconds >= 0)
            _hud.Destroy();
    }

    private void Begin()
    {
        var lastShown = Loop.Module<LastShownCastle>();
        if (lastShown.Level >= castle.Level)
        {
            // The loading screen is still visible, so the cut isn't.
            Get<VirtualCamera>()!.Enabled = false;
            Loop.Module<CameraDirector>().Cut();
            Object.Destroy();
            return;
        }

        lastShown.Level = castle.Level;
        _seconds = 0;
        _hud.Alpha = 0;
        Loop.Module<Canvases>().WorldAlpha = 0;
        Loop.Stage.FindWithTag(CanvasName.UI)?.Add(_hud);
    }

    /// <summary>The castle level that was shown last. Kept across scenes until the game is closed.</summary>
    private sealed class LastShownCastle : LoopModule
    {
        public int Level { get; set; }
    }
}
