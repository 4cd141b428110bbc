/*
 * Holds the currency entries with their two text colors, and shows or hides the whole list.
 */
using Game.Ui;

namespace Game.UiViews;

/// <summary>The currencies that a mission still needs.</summary>
public sealed class UiMissionResourcesView : UiView
{
    private PartSwitch? _switch;

    public UiCollection<UiItemMissionResourceView> CollectionItemMissionResource { get; set; } = null!;

    public Color ColorEnough { get; init; }

    public Color ColorNotEnough { get; init; }

    public void ShowWithAnimation(bool isVisible)
    {
        // Created on the first call, then reused for both directions.
        _switch ??= new PartSwitch(Object);
        _switch.Set(isVisible);
    }
}
