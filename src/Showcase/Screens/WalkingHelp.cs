/*
 * Shows the joystick tutorial view as built, since it needs no sample data.
 */
using Game.UiViews;

namespace Showcase.Screens;

public sealed class WalkingHelp : ScreenExhibit<UiJoystickTutorialView>
{
    protected override void Fill(UiJoystickTutorialView view)
    {
    }
}
