/*
 * Writes a picture and a text into two controls, which must be assigned before Set runs.
 */
using Game.Tables;
using Game.Ui;

namespace Game.Goods;

/// <summary>Shows an amount with an icon.</summary>
public class UiCurrencyViewBase : UiView
{
    public Text TextAmount { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public void Set(Picture? icon, string amount)
    {
        Icon.Picture = icon;
        TextAmount.Value = amount;
    }

    /// <summary>
    /// Without a currency the picture becomes null, but the number is still written.
    /// </summary>
    public void Set(CurrencyData? currency, long amount) => Set(currency?.Icon, amount.ToFormatNumber());
}
