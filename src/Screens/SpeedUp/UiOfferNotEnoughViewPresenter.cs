using Game.Effects;
using Game.Tables;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Tells the player how many gems he needs, and leads him to where they are sold.</summary>
public interface IUiOfferNotEnoughViewPresenter
{
    void Open(CurrencyAmount amount);
}

/// <inheritdoc cref="IUiOfferNotEnoughViewPresenter"/>
public sealed class UiOfferNotEnoughViewPresenter(IUiShopViewPresenter shopWindow, GameData gameData)
    : UiWindowPresenter<UiOfferNotEnoughView>, IUiOfferNotEnoughViewPresenter
{
    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonClose, () => HideWithAnimation());
        On(_view.ButtonGetCurrency, () =>
        {
            HideWithAnimation();
            shopWindow.Open();
            shopWindow.ScrollToGems();
        });
    }

    /// <param name="amount">The full price, not only the missing part.</param>
    public void Open(CurrencyAmount amount)
    {
        _view.TextCurrencyNeedCount.Value = amount.Amount.ToFormatNumber();
        _signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundDenied));
        ShowWithAnimation();
    }
}
