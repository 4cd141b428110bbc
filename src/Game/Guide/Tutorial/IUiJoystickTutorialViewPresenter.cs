namespace Game.Guide;

/// <summary>Asks the player to move the stick, until he does.</summary>
public interface IUiJoystickTutorialViewPresenter
{
    void ActivateScreenHelp(Action? complete);
}
