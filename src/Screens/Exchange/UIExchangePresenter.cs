using Game.App;
using Game.Trade;
using Game.Ui;

namespace Game.UiViews;

/// <inheritdoc cref="IUIExchangePresenter"/>
public sealed class UIExchangePresenter(ISceneController sceneController,
    ISellExchangeTabViewHandler sellExchangeTabViewHandler, IBuyExchangeTabViewHandler buyExchangeTabViewHandler)
    : UiTabPresenter<UiExchangeView>("Exchange.Toggle.State"), IUIExchangePresenter
{
    public override void Initialize()
    {
        base.Initialize();
        if (sceneController.IsTravelLevel)
            return;

        InitToggleStates(_view.ToggleGroup);
        sellExchangeTabViewHandler.Initialize(_view.SellExchangeTabView);
        buyExchangeTabViewHandler.Initialize(_view.BuyExchangeTabView);
    }

    public override void Hide()
    {
        HideToggleStates();
        base.Hide();
    }

    public void Open(GameEntity entity)
    {
        sellExchangeTabViewHandler.SetEntity(entity);
        buyExchangeTabViewHandler.SetEntity(entity);
        ShowWithAnimation();
        RestoreTab();
    }
}
