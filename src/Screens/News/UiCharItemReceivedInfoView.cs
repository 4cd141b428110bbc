using Game.Ui;

namespace Game.UiViews;

/// <summary>What the player has received. He has it already, and looks at it for as long as he likes.</summary>
public sealed class UiCharItemReceivedInfoView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public ScrollView Scrollbar { get; set; } = null!;

    public UiCollection<SlotItemView> CollectionSlotInventoryCells { get; set; } = null!;

    public UiCollection<SlotItemCurrencyView> CollectionSlotCurrency { get; set; } = null!;

    /// <summary>Seconds from one thing to the next.</summary>
    public float SpawnDelay { get; init; } = 0.5f;
}
