namespace Game.Guide;

/// <summary>Shows the player how to use the joystick, until he does.</summary>
public interface IUiJoystickTutorialViewPresenter
{
    void ActivateScreenHelp(Action? complete);

    void Hide();
}
