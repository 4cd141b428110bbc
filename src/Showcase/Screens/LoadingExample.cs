/*
 * Shows the first of the loading screens, so that list must not be empty.
 */
using Content.Screens;
using Showcase.Widgets;

namespace Showcase.Screens;

public sealed class LoadingExample : UiExhibit
{
    public override string Group => "Screens";

    protected override SceneComponent CreateContent() => LoadingScreens.First();
}
