namespace Game.UiViews;

/// <summary>Offers ways to make a wait shorter.</summary>
public interface IUiTimerSpeedUpPopupViewPresenter
{
    /// <param name="id">What is waited for.</param>
    /// <param name="skipAction">Gets the seconds that the player has earned.</param>
    void Open(string id, string adPlacement, Action<int> skipAction, Action? close = null);

    void StartTimer(DateTime completeDateTime, int totalTime);

    /// <summary>It is open for this.</summary>
    bool IsActive(string id);

    void Close();
}
