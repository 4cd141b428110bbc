/*
 * Shows views that make the player wait, for five seconds each. Both concrete classes pass a ready
 * view to the base class, which shows it and starts it from the OnStart of a helper component, so
 * the wait begins with the scene and not while it is being built. The step starts the same view
 * again.
 */
using Content.Screens;
using Game.Online;
using Showcase.Widgets;

namespace Showcase.Screens;

/// <summary>Base class for screens that are shown while the player waits for a reward.</summary>
public abstract class WaitingExample(UiBreakView view) : UiExhibit
{
    private const int Seconds = 5;

    public override string Group => "Screens";

    public override float PictureAfter => 2;

    public override IEnumerable<ExhibitStep> Steps() => [new("Begin", () => view.Begin(Seconds), Seconds)];

    protected override void Prepare(Scene scene) =>
        scene.Add(new SceneObject("Start") { Components = { new Beginning(view) } });

    protected override SceneComponent CreateContent() => view;

    private sealed class Beginning(UiBreakView view) : SceneComponent
    {
        protected override void OnStart() => view.Begin(Seconds);
    }
}

public sealed class RestExample() : WaitingExample(LoadingScreens.Break());

public sealed class SampleAdExample() : WaitingExample(LoadingScreens.SampleAd())
{
    protected override SceneComponent CreateContent()
    {
        // The cast needs the constructor to have been given a UiSampleAdView; any other view
        // throws here.
        var card = (UiSampleAdView)base.CreateContent();
        card.TextCaption.Value = Samples.Text("ui_ad_sample");
        card.TextPlace.Value = AdPlacement.AdRewardedChest;
        return card;
    }
}
