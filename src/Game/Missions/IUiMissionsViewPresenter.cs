using Game.Tables;
using Game.Ui;
using R3;

namespace Game.Missions;

/// <summary>Shows the card of the current mission, and its reward.</summary>
public interface IUiMissionsViewPresenter : IUiPresenter
{
    /// <summary>Raised when the reward was taken and its card has disappeared.</summary>
    Observable<CurrencyAmount> OnButtonGetReward { get; }

    /// <summary>Must be called before the mission is initialized, so that its first events aren't missed.</summary>
    void Subscribe(Mission mission);

    /// <param name="complete">Called when the card has appeared.</param>
    void ShowMissionInfo(Mission mission, Action? complete);

    void ShowFxDone();

    /// <param name="complete">Called when the card has disappeared.</param>
    void HideMissionInfo(Action? complete);

    /// <param name="mission">The mission that gives the reward. Its card may never have been shown.</param>
    /// <param name="isGiven">Whether the reward is given without a click, as the player has just done nothing for it.</param>
    void ShowReward(Mission mission, CurrencyAmount reward, bool isGiven = false);
}
