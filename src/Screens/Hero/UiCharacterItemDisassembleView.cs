using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Asks before a thing loses its levels, and shows what comes back for them.</summary>
public sealed class UiCharacterItemDisassembleView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    public Button ButtonDisassemble { get; set; } = null!;

    /// <summary>As it is.</summary>
    public UiInventoryCellSlot UiInventoryCellSlot { get; set; } = null!;

    /// <summary>As it will be.</summary>
    public UiInventoryCellSlot UiInventoryCellSlotAfter { get; set; } = null!;

    public UiCollection<UiCurrencyView> CollectionSlotCurrency { get; set; } = null!;
}
