namespace Game.UiViews;

/// <summary>
/// A door has a mark from when there is something behind it until the player has looked. What he knows and leaves there is no
/// news, or all doors would be marked for ever.
/// </summary>
/// <param name="isKnown">What is there at the beginning has been there before.</param>
internal sealed class WorthALook(bool isKnown = false)
{
    private bool _isKnown = isKnown;

    public bool Check(bool isSomethingThere, bool isLooking)
    {
        _isKnown = isSomethingThere && (_isKnown || isLooking);
        return isSomethingThere && !_isKnown;
    }
}
