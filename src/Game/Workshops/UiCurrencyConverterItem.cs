using Game.Ui;

namespace Game.Workshops;

/// <summary>Shows a material or the product of a workshop.</summary>
public sealed class UiCurrencyConverterItem : UiView
{
    public Image Icon { get; set; } = null!;

    /// <summary>The amount in the recipe.</summary>
    public Text TextCaptionRecipe { get; set; } = null!;

    /// <summary>The amount in stock.</summary>
    public Text TextCaptionCount { get; set; } = null!;
}
