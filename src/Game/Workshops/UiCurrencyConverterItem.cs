using Game.Ui;

namespace Game.Workshops;

/// <summary>What a workshop needs, or makes.</summary>
public sealed class UiCurrencyConverterItem : UiView
{
    public Image Icon { get; set; } = null!;

    /// <summary>How much goes into one piece.</summary>
    public Text TextCaptionRecipe { get; set; } = null!;

    /// <summary>How much is there.</summary>
    public Text TextCaptionCount { get; set; } = null!;
}
