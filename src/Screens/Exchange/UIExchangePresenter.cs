/*
 * Opens the market window and hands the market to its sell and buy pages, whose handlers fill them
 * when they are shown.
 */
using Game.App;
using Game.Trade;
using Game.Ui;

namespace Game.UiViews;

/// <inheritdoc cref="IUIExchangePresenter"/>
public sealed class UIExchangePresenter(ISceneController sceneController,
    ISellExchangeTabViewHandler sellTab, IBuyExchangeTabViewHandler buyTab)
    : UiTabPresenter<UiExchangeView>("Exchange.Toggle.State"), IUIExchangePresenter
{
    public override void Initialize()
    {
        base.Initialize();
        // On a travel level, neither the tabs nor the page handlers are set up.
        if (sceneController.IsTravelLevel)
            return;

        InitToggleStates(_view.ToggleGroup);
        sellTab.Initialize(_view.SellExchangeTabView);
        buyTab.Initialize(_view.BuyExchangeTabView);
    }

    public override void Hide()
    {
        HideToggleStates();
        base.Hide();
    }

    public void Open(GameEntity entity)
    {
        // Both pages read the market's level while they are being shown, so it is set first.
        sellTab.SetEntity(entity);
        buyTab.SetEntity(entity);
        ShowWithAnimation();
        RestoreTab();
    }
}
