using Game.Effects;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Tells the player what he needs and leads him to where gems are sold.</summary>
public interface IUiOfferNotEnoughViewPresenter
{
    void Open(CurrencyAmount amount);
}

/// <inheritdoc cref="IUiOfferNotEnoughViewPresenter"/>
public sealed class UiOfferNotEnoughViewPresenter(IUiShopViewPresenter shop, GameData gameData)
    : UiWindowPresenter<UiOfferNotEnoughView>, IUiOfferNotEnoughViewPresenter
{
    public override void Initialize()
    {
        base.Initialize();
        _view.ButtonClose.Clicked.Subscribe(_ => HideWithAnimation()).AddTo(Disposables);
        _view.ButtonGetCurrency.Clicked.Subscribe(_ =>
        {
            HideWithAnimation();
            shop.Open();
            shop.ScrollToGems();
        }).AddTo(Disposables);
    }

    /// <param name="amount">All of it, not just what is missing.</param>
    public void Open(CurrencyAmount amount)
    {
        _view.TextCurrencyNeedCount.Value = amount.Amount.ToFormatNumber();
        _signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundDenied));
        ShowWithAnimation();
    }
}
