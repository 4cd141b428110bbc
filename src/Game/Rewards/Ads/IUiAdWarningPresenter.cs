using Game.Tables;

namespace Game.Rewards;

/// <summary>Shows the countdown before an advertisement.</summary>
public interface IUiAdWarningPresenter
{
    /// <param name="reward">The reward that is announced, or null for none.</param>
    void Open(float duration, CurrencyAmount? reward);

    /// <param name="reward">Only decides how the countdown disappears. The reward has been given already.</param>
    void Close(CurrencyAmount? reward);
}
