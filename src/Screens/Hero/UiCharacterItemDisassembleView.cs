using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Asks for confirmation before an item loses its levels, and shows what the player gets back for them.</summary>
public sealed class UiCharacterItemDisassembleView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    public Button ButtonDisassemble { get; set; } = null!;

    /// <summary>The item with its current level.</summary>
    public UiInventoryCellSlot UiInventoryCellSlot { get; set; } = null!;

    /// <summary>The item with its first level.</summary>
    public UiInventoryCellSlot UiInventoryCellSlotAfter { get; set; } = null!;

    public UiCollection<UiCurrencyView> CollectionSlotCurrency { get; set; } = null!;
}
