using Game.Goods;
using R3;

namespace Game.Missions;

/// <summary>Shows the mission of the moment, and lets its reward fly.</summary>
public interface IUiMissionsViewPresenter
{
    /// <summary>The reward was taken, and its card has gone.</summary>
    Observable<CurrencyAmount> OnButtonGetReward { get; }

    /// <summary>Before the mission is set up: what it reports at once is seen.</summary>
    void Subscribe(Mission mission);

    /// <param name="complete">Called when the card has come in.</param>
    void ShowMissionInfo(Mission mission, Action? complete);

    void ShowFxDone();

    /// <param name="complete">Called when the card has gone.</param>
    void HideMissionInfo(Action? complete);

    /// <param name="mission">What the reward is for: some are done before they were seen.</param>
    /// <param name="isGiven">It comes by itself: the player has done nothing for it just now.</param>
    void ShowReward(Mission mission, CurrencyAmount reward, bool isGiven = false);
}
