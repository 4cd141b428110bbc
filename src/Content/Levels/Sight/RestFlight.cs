using Game.App;
using Game.Effects;
using Game.Online;
using Game.World;
using R3;

namespace Content.Levels;

/// <summary>
/// While the player rests, the camera leaves the hero and flies over the island, with quieter music. Each rest shows another
/// place. The game continues, but it is paused during a battle.
/// </summary>
/// <param name="flights">Called at each rest, since there may be new buildings.</param>
internal sealed class RestFlight(Func<IEnumerable<CameraFlight>> flights) : InjectedSceneComponent
{
    /// <summary>Seconds in which the camera moves from the hero to the start of the flight, and back.</summary>
    private const float BlendSeconds = 1;

    private const float MusicVolume = 0.45f;

    private readonly VirtualCamera _camera = new() { Priority = 20, Enabled = false };
    private UiBreakView _breakView = null!;
    private IDisposable? _restEffects;
    private CameraFlight _flight;

    public void Construct(
        UiBreakView breakView,
        ITargetCameraController targetCameraController,
        ISoundController soundController,
        ISceneController sceneController,
        IBattleController battleController)
    {
        _breakView = breakView;
        breakView.OnShow.Subscribe(_ =>
        {
            var isPeace = !sceneController.IsTravelLevel || battleController.IsBattleWinInTravel;
            _restEffects = Disposable.Combine(
                targetCameraController.BlockFollowToLeader(),
                soundController.Soften(MusicVolume),
                isPeace ? Disposable.Empty : Loop.Clock.Hold());
            Begin();
        }).EndWith(this);
        breakView.OnHide.Subscribe(_ => End()).EndWith(this);
    }

    public static void AddTo(Scene scene, Func<IEnumerable<CameraFlight>> flights) =>
        scene.Add(new SceneObject("Rest flight") { Components = { new RestFlight(flights) } });

    protected override void OnCreated() => Object.Add(_camera);

    protected override void OnUpdate()
    {
        if (_camera.Enabled)
            _flight.ApplyTo(_camera, _breakView.Progress);
    }

    protected override void OnDestroyed() => End();

    private void Begin()
    {
        var allFlights = flights().ToList();
        var shownFlights = Loop.Module<ShownFlights>();
        _flight = allFlights[shownFlights.Count % allFlights.Count];
        shownFlights.Count++;
        _flight.ApplyTo(_camera, 0);
        Loop.Module<CameraDirector>().BlendSeconds = BlendSeconds;
        _camera.Enabled = true;
    }

    private void End()
    {
        if (_restEffects is null)
            return;

        _restEffects.Dispose();
        _restEffects = null;
        _camera.Enabled = false;

        // Labels in the world fade in only in the second half of the way back. From far away they would cover the view.
        var canvases = Loop.Module<Canvases>();
        canvases.WorldAlpha = 0;
        Change.Value(-1f, 1f, BlendSeconds, alpha => canvases.WorldAlpha = Math.Max(0, alpha)).Unscaled().For(canvases)
            .OnComplete(() => Loop.Module<CameraDirector>().BlendSeconds = CameraDirector.DefaultBlendSeconds);
    }

    /// <summary>Kept across scenes until the game is closed.</summary>
    private sealed class ShownFlights : LoopModule
    {
        public int Count { get; set; }
    }
}
