using Game.Tables;
using Game.Ui;

namespace Game.Goods;

/// <summary>Shows the player's amount of one currency.</summary>
public sealed class UiResourceItemView : UiView
{
    public Image ImageIcon { get; set; } = null!;

    public Text TextAmount { get; set; } = null!;

    /// <summary>Optional text that says what the currency is used for.</summary>
    public Text? TextUse { get; set; }

    /// <summary>The displayed amount. While the number is counting up or down, its final value.</summary>
    public long Amount { get; set; }

    public string CurrencyId { get; set; } = "";

    public bool IsImportant { get; set; }

    public int SortOrder { get; set; }

    /// <summary>Shows coins always, and other money only if the player has some.</summary>
    public void ShowMoney(long amount) => Object.Active = amount > 0 || CurrencyId == GameData.REGULAR_COINS;
}
