/*
 * Shows one kind of goods that a customer wants as the owned and the required amount, with colours
 * and a mark that tell whether there is enough. The colours are set once, when the view is
 * created.
 */
using Game.Ui;

namespace Game.UiViews;

/// <summary>Goods that a customer wants.</summary>
public sealed class UiTradeOfferRequiredItemView : UiView
{
    public SceneObject HasResourcesGo { get; set; } = null!;

    public Image BackgroundImage { get; set; } = null!;

    public Image ResourceImage { get; set; } = null!;

    public Text ResourceAmountText { get; set; } = null!;

    public Color HasResourceColor { get; init; }

    public Color RequiredResourceColor { get; init; }

    public Color HasResourceTextColor { get; init; }

    public Color RequiredResourceTextColor { get; init; }

    /// <summary>
    /// Having exactly the required amount counts as enough: 5/5 shows the mark and the "has"
    /// colours, 4/5 hides the mark and uses the "required" ones.
    /// </summary>
    public void Set(long existResources, long requiredResources, Picture? icon)
    {
        var isEnough = existResources >= requiredResources;
        ResourceImage.Picture = icon;
        ResourceAmountText.Value = $"{existResources.ToFormatNumber()}/{requiredResources.ToFormatNumber()}";
        HasResourcesGo.Active = isEnough;
        BackgroundImage.Color = isEnough ? HasResourceColor : RequiredResourceColor;
        ResourceAmountText.Color = isEnough ? HasResourceTextColor : RequiredResourceTextColor;
    }
}
