using Content.Effects;
using Content.Models;
using Content.Moments;
using Content.Units;
using Game.App;
using Game.Buildings;
using Game.Effects;
using Game.Missions;
using Game.Units;
using Game.World;
using R3;

namespace Content.Levels;

/// <summary>
/// The feast after the last castle has been freed. It gets dark, lamps are lit in one building after another, and the
/// villagers gather around the hero in front of the castle, with fireworks.
/// </summary>
internal sealed class Feast(IReadOnlyList<BuildingView> buildings, HomeHours hours) : InjectedSceneComponent
{
    /// <summary>Seconds until it is dark.</summary>
    private const float DuskSeconds = 6;

    /// <summary>Seconds until it is day again.</summary>
    private const float DawnSeconds = 8;

    /// <summary>
    /// Seconds for which the feast continues after its last scene, while the player can walk among the guests.
    /// </summary>
    private const float FreePlaySeconds = 45;

    /// <summary>Seconds after which a camera has covered most of its flight. It continues slowly after that.</summary>
    private const float FlightSeconds = 16;

    private const float MusicVolume = 0.6f;
    private const float SecondsBetweenRockets = 0.42f;
    private const float SecondsBetweenLateRockets = 1.4f;
    private const float SecondsBetweenCheers = 0.35f;

    private static readonly Vector2 HeroPosition = new(0, -10);

    private static readonly Dictionary<ECelebrationScene, CameraFlight> Flights = new()
    {
        [ECelebrationScene.Holm] = new(new(new Vector3(0, 3, -14), 62, 16, -30), new(new Vector3(0, 4, -6), 50, 12, -12)),
        [ECelebrationScene.Village] = new(new(new Vector3(14, 3, 2), 30, 18, 52), new(new Vector3(4, 4, 4), 34, 13, 24)),
        [ECelebrationScene.People] = new(new(new Vector3(0.2f, 1, -8), 7, 14, -9), new(new Vector3(0.2f, 1, -8), 9.4f, 17, 0)),
        [ECelebrationScene.Castle] = new(new(new Vector3(0, 2.2f, -6), 20, 8, -4), new(new Vector3(0, 4.6f, -4), 33, 7, 2)),
    };

    /// <summary>
    /// The cameras of the scenes. They are used alternately, so that the view blends from one scene to the next.
    /// </summary>
    private readonly VirtualCamera[] _cameras = [CreateCamera(), CreateCamera()];
    private readonly List<SceneObject> _guestsAndLanterns = [];
    private readonly List<SceneObject> _lights = [];
    private IReadOnlyList<WaterSurface> _waters = [];
    private IDisposable? _suspension;
    private Func<IDisposable> _suspendGame = null!;
    private ECelebrationScene? _scene;
    private float _darkness;
    private float _sceneSeconds;
    private float _secondsLeft;
    private float _secondsToNextRocket;
    private float _secondsToNextCheer;

    /// <summary>The camera of the current scene. Changing the scene also changes the camera.</summary>
    private VirtualCamera Camera => _cameras[(int)(_scene ?? 0) % _cameras.Length];

    public void Construct(
        SignalBus signalBus,
        ITargetCameraController targetCameraController,
        ISoundController soundController,
        IInputProvider inputProvider)
    {
        // The input is hidden, since the hero may be on his way to a clicked position. He would leave the guests.
        _suspendGame = () => Disposable.Combine(
            targetCameraController.BlockFollowToLeader(),
            inputProvider.HideInput(),
            soundController.Soften(MusicVolume));
        signalBus.Subscribe<SignalCelebration>(signal => Show(signal.Scene)).EndWith(this);
    }

    public static void AddTo(Scene scene, IReadOnlyList<BuildingView> buildings, HomeHours hours) =>
        scene.Add(new SceneObject("Feast") { Components = { new Feast(buildings, hours) } });

    protected override void OnCreated()
    {
        foreach (var camera in _cameras)
            Object.Add(new SceneObject("Feast camera") { Components = { camera } });
    }

    protected override void OnUpdate()
    {
        if (_scene is null && _darkness == 0)
            return;

        var deltaSeconds = Clock.UnscaledDelta;
        if (_scene is null)
            _secondsLeft -= deltaSeconds;

        var isContinuing = _scene is not null || _secondsLeft > 0;
        var darkening = isContinuing ? deltaSeconds / DuskSeconds : -deltaSeconds / DawnSeconds;
        _darkness = Math.Clamp(_darkness + darkening, 0, 1);
        ApplyDarkness();
        if (isContinuing)
            Celebrate(deltaSeconds);
    }

    protected override void OnDestroyed() => _suspension?.Dispose();

    /// <summary>Changes the daylight, and shows as many lamps and guests as there should be at this time.</summary>
    private void ApplyDarkness()
    {
        hours.Now.Towards(Weather.Feast, _darkness).ApplyTo(Loop.Module<Daylight>(), _waters);
        for (var i = 0; i < _lights.Count; i++)
            _lights[i].Active = _darkness > 0.4f + 0.6f * i / _lights.Count;

        // Lanterns and guests appear one after another, and disappear in the same way.
        for (var i = 0; i < _guestsAndLanterns.Count; i++)
            _guestsAndLanterns[i].Active = _darkness > 0.7f * i / _guestsAndLanterns.Count;

        if (_darkness == 0)
            RemoveGuestsAndLights();
    }

    /// <summary>Moves the camera, and lets people cheer and rockets rise in turn.</summary>
    private void Celebrate(float deltaSeconds)
    {
        if (_scene is { } scene)
        {
            _sceneSeconds += deltaSeconds;
            Flights[scene].ApplyTo(Camera, 1 - MathF.Exp(-2 * _sceneSeconds / FlightSeconds));
        }

        if (_scene is null or >= ECelebrationScene.People)
        {
            _secondsToNextCheer -= deltaSeconds;
            if (_secondsToNextCheer < 0)
                Cheer();
        }

        if (_scene is null or ECelebrationScene.Castle)
        {
            _secondsToNextRocket -= deltaSeconds;
            if (_secondsToNextRocket < 0)
                LaunchRocket();
        }
    }

    private void Show(ECelebrationScene? scene)
    {
        if (scene is not null && _suspension is null)
            Begin();

        Camera.Enabled = false;
        _scene = scene;
        _sceneSeconds = 0;
        if (scene is not null)
        {
            Flights[scene.Value].ApplyTo(Camera, 0);
            Camera.Enabled = true;
            return;
        }

        _secondsLeft = FreePlaySeconds;
        _suspension?.Dispose();
        _suspension = null;
    }

    private void Begin()
    {
        _suspension = _suspendGame();
        _waters = Object.Stage.FindAll<WaterSurface>();
        if (Loop.Module<HeroLocator>().Hero is { } hero)
        {
            hero.Transform.Position = HomeIsland.Landscape.OnGround(HeroPosition);
            hero.Transform.Forward = -Vector3.UnitZ;
        }

        foreach (var building in buildings.Where(static building => building.Level > 0))
            AddGlow(building.Transform.Position + new Vector3(0, 1.4f, -2.2f), 3.4f);
        foreach (var x in (ReadOnlySpan<float>)[-5.4f, 5.4f])
        {
            foreach (var z in (ReadOnlySpan<float>)[-5, -8.5f, -12])
                AddLantern(new Vector2(x, z));
        }

        AddGuests();
    }

    /// <summary>Places the guests in rows as for a group photo, with the soldiers behind the villagers.</summary>
    private void AddGuests()
    {
        Figure[][] rows =
        [
            [Figures.Militia, Figures.Archer, Figures.Guard, Figures.Militia, Figures.Guard, Figures.Archer, Figures.Militia],
            [Figures.Woodcutter, Figures.Quarrier, Figures.Shepherd, Figures.Angler, Figures.Porter, Figures.Seller,
                Figures.Trader, Figures.Woodcutter],
            [.. Townsfolk.Buyers.Take(3), Townsfolk.Merchants[0], .. Townsfolk.Buyers.Skip(3).Take(3)],
            [Townsfolk.Merchants[1], Figures.Militia, Figures.Archer, Townsfolk.Merchants[2]],
        ];
        for (var row = 0; row < rows.Length; row++)
        {
            var people = rows[row];
            for (var i = 0; i < people.Length; i++)
            {
                var offset = i - (people.Length - 1) / 2f;

                // The last row has a gap for the hero.
                if (row == rows.Length - 1)
                    offset += MathF.Sign(offset) * 0.7f;

                // The rows are curved, and all guests look at the camera.
                var position = new Vector2(offset * 1.15f, -5.9f - row * 1.25f - 0.12f * offset * offset);
                var guest = people[i].Build();
                guest.Transform.LocalPosition = HomeIsland.Landscape.OnGround(position);
                guest.Transform.LocalEulerAngles = new Vector3(0, 180 - offset * 5, 0);
                _guestsAndLanterns.Add(Object.Scene!.Add(guest));
            }
        }
    }

    private void AddLantern(Vector2 position)
    {
        var groundPosition = HomeIsland.Landscape.OnGround(position);
        _guestsAndLanterns.Add(Object.Scene!.Add(new SceneObject("Lantern")
        {
            Transform = { LocalPosition = groundPosition, LocalEulerAngles = new Vector3(0, 200, 0) },
            Components = { new MeshRenderer(Stonework.Lantern) { Material = new Material { Emission = 0.4f } } },
        }));
        AddGlow(groundPosition + new Vector3(-0.15f, 2.32f, -0.42f), 1.6f);
    }

    private void AddGlow(Vector3 position, float size) => _lights.Add(Object.Scene!.Add(new SceneObject("Glow")
    {
        Active = false,
        Transform = { LocalPosition = position },
        Components = { new Halo(size, size, Color.Hex("#FFC060").WithAlpha(0.5f)) { Flicker = 0.1f, CameraOffset = size } },
    }));

    private void LaunchRocket()
    {
        var interval = _scene is null ? SecondsBetweenLateRockets : SecondsBetweenRockets;
        _secondsToNextRocket = interval * (0.5f + Loop.Random.NextSingle());
        var aboveCastle = HomeIsland.Landscape.OnGround(HomeIsland.Castle) + new Vector3(0, 11.5f, 8.5f);
        Fireworks.Launch(Loop.Random, aboveCastle, new Vector3(17, 3.5f, 3.5f));
        Object.PlaySound("TownHallFireWork");
    }

    private void Cheer()
    {
        _secondsToNextCheer = SecondsBetweenCheers;

        // Lanterns have no animator. When one of them is chosen, nobody cheers.
        var animators = _guestsAndLanterns.ConvertAll(static member => member.Get<StateAnimator>());
        animators.Add(Loop.Module<HeroLocator>().Hero?.GetInChildren<StateAnimator>());
        animators[Loop.Random.Next(animators.Count)]?.SetTrigger(UnitAnimations.Victory);
    }

    private static VirtualCamera CreateCamera() => new() { Enabled = false, Priority = 20, MinBlendSeconds = 2.5f };

    private void RemoveGuestsAndLights()
    {
        foreach (var sceneObject in _guestsAndLanterns.Concat(_lights))
            sceneObject.Destroy();
        _guestsAndLanterns.Clear();
        _lights.Clear();
    }
}
