using Game.App;
using Game.Saves;

namespace Content.Levels;

/// <summary>
/// Changes the light of the home island during the day, too slowly to be noticed. A new game begins in the morning.
/// </summary>
internal sealed class HomeHours : InjectedSceneComponent
{
    private const double SecondsPerDay = 20 * 60;

    /// <summary>Seconds between two changes. Each is too small to be noticed.</summary>
    private const float UpdateInterval = 1;

    /// <summary>
    /// Change of the sun's direction per step: half a degree, as the length of a difference between unit vectors.
    /// </summary>
    private const float SunStep = 0.009f;

    /// <summary>Maximum height of the camera behind the hero, in world units.</summary>
    private const float MaxFollowHeight = 7;

    /// <summary>
    /// How much farther away the fog begins for each unit that the camera is higher, since it then looks over the fog.
    /// </summary>
    private const float FogShift = 2.5f;

    private IGameDataController? _gameDataController;
    private IReadOnlyList<WaterSurface> _waters = [];
    private Vector3 _lastCameraPosition;
    private float _secondsToUpdate;
    private float _fogStart;
    private float _fogEnd;

    public Weather Now
    {
        get
        {
            if (_gameDataController is null)
                return HomeSkies.At(0);

            var playingTime = Clock.UtcNow - _gameDataController.CurrentGameData.CreateAccountDateTime;
            return HomeSkies.At(playingTime.TotalSeconds / SecondsPerDay);
        }
    }

    public void Construct(IGameDataController gameDataController)
    {
        _gameDataController = gameDataController;
        _waters = Object.Stage.FindAll<WaterSurface>();
        _secondsToUpdate = 0;
        Loop.Module<Daylight>().ToSun = Vector3.Normalize(Now.ToSun);
    }

    protected override void OnUpdate()
    {
        var light = Loop.Module<Daylight>();
        var cameraPosition = Loop.Module<MainCamera>().View.Position;
        _secondsToUpdate -= Clock.UnscaledDelta;
        if (_secondsToUpdate <= 0)
        {
            _secondsToUpdate = UpdateInterval;
            var weather = Now;
            weather.ApplyWithoutDirection(light, _waters);

            // If the camera doesn't move, the player would notice the moving shadows.
            if (cameraPosition != _lastCameraPosition)
                MoveSun(light, weather.ToSun);
            _lastCameraPosition = cameraPosition;
            _fogStart = light.FogStart;
            _fogEnd = light.FogEnd;
        }

        var shift = FogShift * MathF.Max(0, cameraPosition.Y - MaxFollowHeight);
        light.FogStart = _fogStart + shift;
        light.FogEnd = _fogEnd + shift;
    }

    /// <summary>
    /// Turns the light a little towards this direction. PERF: only in whole steps, since all shadows are redrawn each
    /// time.
    /// </summary>
    private static void MoveSun(Daylight light, Vector3 toSun)
    {
        var change = Vector3.Normalize(toSun) - light.ToSun;
        if (change.Length() >= SunStep)
            light.ToSun = Vector3.Normalize(light.ToSun + Vector3.Normalize(change) * SunStep);
    }
}
