using Game.App;
using Game.Shop;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Shows a button for each active offer. The button of a new offer appears after its window was closed.</summary>
public sealed class UiOfferIconsPresenter(IOfferUtils offerUtils, OfferSales offerSales, GameData gameData,
    ISceneController sceneController) : UiPresenter<UiOfferIconsView>
{
    private readonly HashSet<string> _newOfferIds = [];

    public override void Initialize()
    {
        base.Initialize();
        if (sceneController.IsTravelLevel)
        {
            _view.Object.Active = false;
            return;
        }

        Every(0.5, Refresh);
    }

    private void Refresh()
    {
        using var _ = offerUtils.GetActiveOffers(EOfferShowElements.Button, out var activeOffers);
        _newOfferIds.UnionWith(activeOffers.Where(static offer => offer.IsNew).Select(static offer => offer.Guid.Value));

        // New buttons appear with an animation, so they wait until the HUD is visible.
        if (!_view.Object.IsActiveInHierarchy)
            return;

        activeOffers.RemoveAll(static offer => offer.IsNew);
        foreach (var icon in _view.Collection.GetItems().ToArray())
        {
            if (!activeOffers.Exists(offer => offer.Guid.Value == icon.Id))
                _view.Collection.ReturnItem(icon);
        }

        foreach (var offer in activeOffers)
        {
            var icon = _view.Collection.GetItems().FirstOrDefault(icon => icon.Id == offer.Guid.Value) ?? AddIcon(offer);
            icon.RootSaleMark.Active = offerSales.IsReduced(offer.Settings.Value);

            // Also updated for existing icons, since the player can change the language.
            icon.TextTitle.Value = Translate(offer.Settings.Value.Info.Title);
        }
    }

    private UiButtonOfferView AddIcon(OfferEntity offer)
    {
        var icon = _view.Collection.AddItem();
        icon.Link(offer);
        icon.Icon.Picture = gameData.GetIcon(offer.Settings.Value.Info.ButtonIcon);
        icon.Button.Clicked.Subscribe(_ => icon.Entity?.IsWaitShow = true).EndWith(icon.Object);
        if (_newOfferIds.Remove(icon.Id))
        {
            ((RectTransform)_view.Collection.CollectionRoot.Transform).LayoutNow();
            icon.AppearFrom(_view.NewOfferStartTransform.Position);
        }
        else
        {
            icon.Appear();
        }

        return icon;
    }
}
