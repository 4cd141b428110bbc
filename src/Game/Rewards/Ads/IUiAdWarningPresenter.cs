using Game.Goods;

namespace Game.Rewards;

/// <summary>Counts the seconds before an advertisement.</summary>
public interface IUiAdWarningPresenter
{
    /// <param name="reward">What the player gets for waiting; null for nothing.</param>
    void Open(float duration, CurrencyAmount? reward);

    void Close(CurrencyAmount? reward);
}
