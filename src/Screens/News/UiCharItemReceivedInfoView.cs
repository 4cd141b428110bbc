using Game.Ui;

namespace Game.UiViews;

/// <summary>
/// Shows items that the player has received. They are already his, so the window stays open until he closes it.
/// </summary>
public sealed class UiCharItemReceivedInfoView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public ScrollView Scrollbar { get; set; } = null!;

    public UiCollection<SlotItemView> CollectionSlotInventoryCells { get; set; } = null!;

    public UiCollection<SlotItemCurrencyView> CollectionSlotCurrency { get; set; } = null!;

    /// <summary>Seconds between the appearance of two items.</summary>
    public float SpawnDelay { get; init; } = 0.5f;
}
