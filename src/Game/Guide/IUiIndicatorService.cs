namespace Game.Guide;

/// <summary>
/// Lights on buttons. Screens register them under a key, such as the name of a feature; missions and screens switch keys on.
/// </summary>
public interface IUiIndicatorService
{
    bool HasActiveIndicators(string key);

    /// <returns>Ends the registration of everything under the key.</returns>
    IDisposable Register(string key, UiTutorialBacklightIndicatorView view);

    /// <param name="handIndicator">Points at the button while the light is on.</param>
    /// <param name="rootSpawnHand">What the hand moves below.</param>
    IDisposable Register(string key, UiTutorialBacklightIndicatorView view, RectTransform handIndicator,
        SceneObject? rootSpawnHand, Action? onShow);

    /// <summary>Shows or hides the lights of all keys that are on.</summary>
    void ShowActive(bool value);

    /// <summary>Switches a key on until the result is disposed.</summary>
    IDisposable Active(string key);
}
