using Game.Battle;
using Game.Effects;
using Game.Entities;
using Game.Rewards;
using Game.World;
using R3;

namespace Content.Levels;

/// <summary>
/// While the player rests, the camera leaves the hero and flies over what is his, to softer music. Each rest shows another
/// place. Life goes on meanwhile, but where raiders still fight, time stands still.
/// </summary>
/// <param name="flights">Asked at each rest: there may be more to see by then.</param>
internal sealed class RestFlight(Func<IEnumerable<Flight>> flights) : InjectedSceneComponent
{
    /// <summary>Seconds from the hero to the flight, and back.</summary>
    private const float Blend = 1;

    private const float MusicVolume = 0.45f;

    private readonly VirtualCamera _camera = new() { Priority = 20, Enabled = false };
    private UiRestView _rest = null!;
    private IDisposable? _holds;
    private Flight _flight;

    public void Construct(UiRestView rest, ITargetCameraController cameras, ISoundController sounds,
        ISceneController scenes, IBattleController battle)
    {
        _rest = rest;
        rest.OnShow.Subscribe(_ =>
        {
            var isPeace = !scenes.IsTravelLevel || battle.IsBattleWinInTravel;
            _holds = Disposable.Combine(cameras.BlockFollowToLeader(), sounds.Soften(MusicVolume),
                isPeace ? Disposable.Empty : Loop.Clock.Hold());
            Begin();
        }).EndWith(this);
        rest.OnHide.Subscribe(_ => End()).EndWith(this);
    }

    public static void AddTo(Scene scene, Func<IEnumerable<Flight>> flights) =>
        scene.Add(new SceneObject("Rest flight") { Components = { new RestFlight(flights) } });

    protected override void OnCreated() => Object.Add(_camera);

    protected override void OnUpdate()
    {
        if (_camera.Enabled)
            _flight.Show(_camera, _rest.Share);
    }

    protected override void OnDestroyed() => End();

    private void Begin()
    {
        var (places, seen) = (flights().ToList(), Loop.Module<SeenFlights>());
        _flight = places[seen.Count++ % places.Count];
        _flight.Show(_camera, 0);
        Loop.Module<CameraDirector>().BlendSeconds = Blend;
        _camera.Enabled = true;
    }

    private void End()
    {
        if (_holds is null)
            return;
        _holds.Dispose();
        _holds = null;
        _camera.Enabled = false;
        // From afar, what is written at their places would only be in the way.
        var canvases = Loop.Module<Canvases>();
        canvases.WorldAlpha = 0;
        Change.Value(-1f, 1f, Blend, alpha => canvases.WorldAlpha = Math.Max(0, alpha)).Unscaled().For(canvases)
            .OnComplete(() => Loop.Module<CameraDirector>().BlendSeconds = CameraDirector.UsualBlend);
    }

    /// <summary>Over all levels of a run.</summary>
    private sealed class SeenFlights : LoopModule
    {
        public int Count { get; set; }
    }
}
