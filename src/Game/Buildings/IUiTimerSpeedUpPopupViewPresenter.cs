namespace Game.Buildings;

/// <summary>Offers ways to make a wait shorter. Open it for a wait, then start its timer.</summary>
public interface IUiTimerSpeedUpPopupViewPresenter
{
    /// <param name="id">What is waited for.</param>
    /// <param name="skipAction">Gets the seconds that the player has earned, and closes the popup or starts it anew.</param>
    void Open(string id, string adPlacement, Action<int> skipAction, Action? close = null);

    void StartTimer(DateTime completeDateTime, int totalTime);

    void StartTimer(int leftTimeSeconds, int totalTimeSeconds);

    /// <summary>It is open for this.</summary>
    bool IsActive(string id);

    bool IsOpened();

    void UpdateTimer(int leftTimeSeconds, int totalTimeSeconds, bool updateSlider);

    void Close();
}
