using Game.Buildings;
using Game.Entities;
using Game.Ui;
using Game.World;

namespace Content.Levels;

/// <summary>
/// Shows castle and village before the sea, then glides to the hero: when the game starts, and when the player comes
/// home to a castle that has grown. The HUD comes after it; whoever touches anything goes on at once.
/// </summary>
internal sealed class OpeningShot(BuildingView castle) : InjectedSceneComponent
{
    private const float Hold = 2;
    private const float Glide = 1.8f;
    private const float HudFade = 0.4f;

    /// <summary>Seconds for the rest of the way once the player wants to play.</summary>
    private const float Hurry = 0.5f;

    private const float Pitch = 18;
    private const float Distance = 46;

    /// <summary>Units a second by which the picture comes nearer.</summary>
    private const float Drift = 1.1f;

    private static readonly Vector3 Middle = new(0, 1, 9);

    private readonly FadeGroup _hud = new();
    private float _played = -1;

    public void Construct(SignalBus signals) => signals.Subscribe<SignalLevelStart>(Begin).EndWith(this);

    public static void AddTo(Scene scene, BuildingView castle)
    {
        var look = Rotations.Euler(Pitch, 0, 0);
        scene.Add(new SceneObject("Opening shot")
        {
            Transform =
            {
                LocalRotation = look,
                LocalPosition = Middle - Vector3.Transform(Vector3.UnitZ, look) * Distance,
            },
            Components = { new VirtualCamera { Priority = 10 }, new OpeningShot(castle) },
        });
    }

    protected override void OnUpdate()
    {
        if (_played < 0)
            return;
        _played += Clock.UnscaledDelta;
        Transform.LocalPosition += Transform.Forward * Drift * Clock.UnscaledDelta;
        var director = Loop.Module<CameraDirector>();
        var camera = Get<VirtualCamera>()!;
        if (camera.Enabled && (_played > Hold || Loop.Module<InputDevices>().Now.IsTouched))
        {
            director.BlendSeconds = _played > Hold ? Glide : Hurry;
            _played = Hold + Glide - director.BlendSeconds;
            camera.Enabled = false;
        }

        _hud.Alpha = Math.Clamp((_played - Hold - Glide + HudFade) / HudFade, 0, 1);
        Loop.Module<Canvases>().WorldAlpha = _hud.Alpha;
        // Nobody presses what he can't see.
        _hud.BlocksPointer = _hud.Alpha > 0;
        if (_played >= Hold + Glide)
            Object.Destroy();
    }

    protected override void OnDestroyed()
    {
        Loop.Module<CameraDirector>().BlendSeconds = CameraDirector.UsualBlend;
        Loop.Module<Canvases>().WorldAlpha = 1;
        if (_played >= 0)
            _hud.Destroy();
    }

    private void Begin()
    {
        var seen = Loop.Module<SeenCastle>();
        if (seen.Level >= castle.Level)
        {
            // The curtain still hides it.
            Get<VirtualCamera>()!.Enabled = false;
            Loop.Module<CameraDirector>().Cut();
            Object.Destroy();
            return;
        }

        (seen.Level, _played, _hud.Alpha) = (castle.Level, 0, 0);
        Loop.Module<Canvases>().WorldAlpha = 0;
        Loop.Stage.FindWithTag(CanvasName.UI)?.Add(_hud);
    }

    /// <summary>Remembers over all levels of a run which castle the player has last seen from afar.</summary>
    private sealed class SeenCastle : LoopModule
    {
        public int Level { get; set; }
    }
}
