namespace Game.Rewards;

/// <summary>How the cart makes its offer.</summary>
public enum ERwUiType
{
    TRIGGER = 0,
    POPUP_SMALL = 1,
    POPUP_FULLSCREEN = 2,
}
