using Game.Tables;
using Game.Ui;

namespace Game.Goods;

/// <summary>What the player has of one currency.</summary>
public sealed class UiResourceItemView : UiView
{
    public Image ImageIcon { get; set; } = null!;

    public Text TextAmount { get; set; } = null!;

    /// <summary>What it is good for, if that is told here.</summary>
    public Text? TextUse { get; set; }

    /// <summary>What is written now, or what it is counting to.</summary>
    public long Amount { get; set; }

    public string CurrencyId { get; set; } = "";

    /// <summary>The player has had some: from then on it is in sight.</summary>
    public bool HasSetValueNotZero { get; set; }

    public bool IsImportant { get; set; }

    public int SortOrder { get; set; }

    /// <summary>Gems and tickets come to light with the first of them.</summary>
    public void ShowMoney(long amount) => Object.Active = amount > 0 || CurrencyId == GameData.REGULAR_COINS;
}
