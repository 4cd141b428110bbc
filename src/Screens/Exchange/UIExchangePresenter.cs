using Game.App;
using Game.Trade;
using Game.Ui;

namespace Game.UiViews;

/// <inheritdoc cref="IUIExchangePresenter"/>
public sealed class UIExchangePresenter(ISceneController sceneController, ISellExchangeTabViewHandler sale,
    IBuyExchangeTabViewHandler purchase) : UiTabPresenter<UiExchangeView>("Exchange.Toggle.State"), IUIExchangePresenter
{
    public override void Initialize()
    {
        base.Initialize();
        if (sceneController.IsTravelLevel)
            return;

        InitToggleStates(_view.ToggleGroup);
        sale.Initialize(_view.SellExchangeTabView);
        purchase.Initialize(_view.BuyExchangeTabView);
    }

    public override void Hide()
    {
        HideToggleStates();
        base.Hide();
    }

    public void Open(GameEntity entity)
    {
        sale.SetEntity(entity);
        purchase.SetEntity(entity);
        ShowWithAnimation();
        RestoreTab();
    }
}
