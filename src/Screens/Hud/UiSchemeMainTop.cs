using Game.Ui;

namespace Game.UiViews;

/// <summary>The elements at the upper edge of the screen at home.</summary>
public sealed class UiSchemeMainTop : UiSchemeBuilder
{
    public override void Initialize()
    {
        AddPresenter<UiPlayerResourcesViewPresenter>();
        AddPresenter<UiSettingsOpenViewPresenter>();
        AddPresenter<UiCastleProgressViewPresenter>();
        AddPresenter<UiOfferResourcesButtonViewPresenter>();
    }
}
