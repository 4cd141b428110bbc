/*
 * Shows the loading clouds in front of the home view. The content, the steps and the Departure
 * component all share one UiLoadingClouds object, so a step continues from the state in which the
 * departure or the previous step left the clouds.
 */
using Content.Screens;
using Game.App;
using Game.World;
using Showcase.Levels;
using Showcase.Widgets;

namespace Showcase.Screens;

public sealed class CloudsExample : UiExhibit
{
    private readonly UiLoadingClouds _clouds = LoadingScreens.Clouds();

    public override string Group => "Screens";

    public override float PictureAfter => 0.6f;

    /// <summary>
    /// Opening is given the length of closing too, so steps played in a row are spaced evenly.
    /// </summary>
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Sail out", () => _clouds.Close("island_03"), _clouds.CloseDuration),
        new("Arrive", _clouds.Open, _clouds.CloseDuration),
        new("Sail home", () => _clouds.Close(PrefsKeys.MainLevelScene), _clouds.CloseDuration),
    ];

    protected override void Prepare(Scene scene)
    {
        new HomeView().Build(scene);
        // Leaves the first closing to a component's OnStart instead of calling it while the scene
        // is being prepared.
        scene.Add(new SceneObject("Departure") { Components = { new Departure(_clouds) } });
    }

    protected override SceneComponent CreateContent() => _clouds;

    private sealed class Departure(UiLoadingClouds uiLoadingClouds) : SceneComponent
    {
        protected override void OnStart() => uiLoadingClouds.Close(PrefsKeys.MainLevelScene);
    }
}
