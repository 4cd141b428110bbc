namespace Game.Buildings;

/// <summary>
/// Popup that offers to shorten a waiting time. Call <see cref="Open"/> first, then one of the StartTimer methods.
/// </summary>
public interface IUiTimerSpeedUpPopupViewPresenter
{
    /// <param name="id">Identifies what the player waits for.</param>
    /// <param name="skipAction">
    /// Called with the seconds that the player has gained. It has to close the popup or start its timer again.
    /// </param>
    void Open(string id, string adPlacement, Action<int> skipAction, Action? close = null);

    void StartTimer(DateTime completeDateTime, int totalTime);

    void StartTimer(int leftTimeSeconds, int totalTimeSeconds);

    /// <summary>Whether the popup is open for this id.</summary>
    bool IsActive(string id);

    bool IsOpened();

    void UpdateTimer(int leftTimeSeconds, int totalTimeSeconds, bool updateSlider);

    void Close();
}
