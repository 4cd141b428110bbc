using Game.Tables;

namespace Game.Rewards;

/// <summary>Shows the countdown before an advertisement.</summary>
public interface IUiAdWarningPresenter
{
    /// <param name="reward">The reward that is announced, or null for none.</param>
    void Open(float duration, CurrencyAmount? reward);

    /// <param name="reward">The announced reward. It only decides how the countdown disappears, and isn't given here.</param>
    void Close(CurrencyAmount? reward);
}
