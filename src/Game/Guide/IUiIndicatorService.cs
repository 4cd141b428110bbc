namespace Game.Guide;

/// <summary>
/// Highlights buttons. Screens register them under a key, such as the name of a feature. Missions and screens activate keys.
/// </summary>
public interface IUiIndicatorService
{
    /// <summary>Whether the player can see a highlight.</summary>
    bool IsAnyVisible { get; }

    bool HasActiveIndicators(string key);

    /// <returns>
    /// Removes all buttons of this key when it is disposed. For further buttons of the same key, disposing has no effect.
    /// </returns>
    IDisposable Register(string key, UiTutorialBacklightIndicatorView view);

    /// <param name="handIndicator">A hand that points to the button while it is highlighted.</param>
    /// <param name="rootSpawnHand">The new parent of the hand.</param>
    IDisposable Register(string key, UiTutorialBacklightIndicatorView view, RectTransform handIndicator,
        SceneObject? rootSpawnHand, Action? onShow);

    /// <summary>Shows or hides the highlights of all active keys.</summary>
    void ShowActive(bool isVisible);

    /// <summary>Activates a key until the result is disposed.</summary>
    IDisposable Active(string key);
}
