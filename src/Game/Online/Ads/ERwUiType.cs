namespace Game.Online;

/// <summary>How the cart offers its goods: with a sign and a zone, a sign with a button, or a window.</summary>
public enum ERwUiType
{
    TRIGGER = 0,
    POPUP_SMALL = 1,
    POPUP_FULLSCREEN = 2,
}
