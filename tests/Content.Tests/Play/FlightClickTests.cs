using Game.Missions;
using Game.UiViews;
using Game.World;

namespace Content.Tests.Play;

/// <summary>Players who have asked for the way click on their target before the camera has stopped.</summary>
public sealed class FlightClickTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly HomePlayer _player;
    private readonly Vector3 _mark;
    private readonly Vector2 _button;

    public FlightClickTests()
    {
        _player = new HomePlayer(_loop);
        _mark = HomePlayer.Zone(_player.Building("BuildingOrchard1"), "Build zone");
        _player.RunInFrame(() => _player.Building("BuildingStall1").LevelUp());
        _player.BeginMission(MissionTypes.BuildBuildingX, "BuildingOrchard1");
        _player.Read("Build: Little Orchard");
        _player.CloseMessagesFor(5);
        _button = ScriptedInput.PositionOf(_player.Screen<UiMissionActiveView>()!.ButtonFlyToTarget);
    }

    public void Dispose() => _player.Dispose();

    /// <param name="again">Seconds until a second click on the mission, which has no effect.</param>
    /// <param name="wait">Seconds from the second click until the click on the target.</param>
    /// <param name="isKnown">
    /// Whether the click hits the point where the target will be when the camera stops, rather than where it is now.
    /// </param>
    [Theory]
    [InlineData(0.2, 0.4, true)]
    [InlineData(0.2, 0.4, false)]
    [InlineData(0.8, 0.2, true)]
    [InlineData(2, 1, false)]
    public void A_click_on_the_target_works_while_the_camera_is_flying_there(double again, double wait, bool isKnown)
    {
        _player.Input.Click(_button);
        _player.Play(2);
        var known = _player.ToScreen(_mark);
        _player.Play(4);

        _player.Input.Click(_button);
        _player.Play(again);
        _player.Input.Click(_button);
        _player.Play(wait);
        _player.Input.Click(isKnown ? known : _player.ToScreen(_mark));
        _player.WaitUntil(() => _player.DistanceTo(_mark) < 0.5f, atMost: 10);
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(0.3)]
    public void A_click_on_the_target_works_while_the_camera_is_flying_back(double wait)
    {
        _player.Input.Click(_button);
        _player.Play(2);
        _player.WaitUntil(() => _player.All<TargetCameraView>()[0].VisibleGoal is null, atMost: 3);
        _player.Play(wait);

        _player.ClickAt(_mark);
        _player.WaitUntil(() => _player.DistanceTo(_mark) < 0.5f, atMost: 10);
    }

    /// <summary>The camera shows all targets in about the same place of the screen.</summary>
    [Fact]
    public void The_next_target_can_be_clicked_where_the_last_one_was()
    {
        _player.Input.Click(_button);
        _player.Play(2);
        var position = _player.ToScreen(_mark);

        _player.Input.Click(position);
        _player.WaitUntil(() => _player.DistanceTo(_mark) < 0.5f, atMost: 10);

        _player.BeginMission(MissionTypes.BuildBuildingX, "BuildingLumberHut");
        _player.Read("Build: Lumber Hut");
        _player.Play(3);
        _player.Input.Click(_button);
        _player.Play(2);
        _player.Input.Click(position);
        var next = HomePlayer.Zone(_player.Building("BuildingLumberHut"), "Build zone");
        _player.WaitUntil(() => _player.DistanceTo(next) < 0.5f, atMost: 15);
    }

    [Fact]
    public void Buttons_that_are_hidden_during_the_flight_cannot_be_pressed()
    {
        var settings = ScriptedInput.PositionOf(_player.Screen<UiSettingsOpenView>()!.ButtonSettings);
        _player.Input.Click(_button);
        _player.Play(2);

        _player.Input.Click(settings);
        _player.Play(1);
        Assert.Null(_player.Screen<UiSettingsView>());

        _player.Play(2);
        _player.Input.Click(settings);
        _player.WaitForScreen<UiSettingsView>();
    }
}
