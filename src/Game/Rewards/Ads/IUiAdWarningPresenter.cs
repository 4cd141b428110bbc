using Game.Tables;

namespace Game.Rewards;

/// <summary>Shows the countdown before an advertisement.</summary>
public interface IUiAdWarningPresenter
{
    /// <param name="reward">The reward that is announced, or null for none.</param>
    void Open(float duration, CurrencyAmount? reward);

    void Close(CurrencyAmount? reward);
}
