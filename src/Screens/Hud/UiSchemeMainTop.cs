using Game.Ui;

namespace Game.UiViews;

/// <summary>What stands along the upper edge at home.</summary>
public sealed class UiSchemeMainTop(UiPlayerResourcesViewPresenter money, UiSettingsOpenViewPresenter settings,
    UiCastleProgressViewPresenter progress, UiOfferResourcesButtonViewPresenter offer)
{
    public void Lock(bool value)
    {
        foreach (var presenter in (IUiPresenter[])[money, settings, progress, offer])
            presenter.Lock(value);
    }
}
