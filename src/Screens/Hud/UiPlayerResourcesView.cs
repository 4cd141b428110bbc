using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The currencies that the player owns.</summary>
public sealed class UiPlayerResourcesView : UiView
{
    /// <summary>Width of a place for a currency, in canvas units.</summary>
    private const float PlaceWidth = 125;

    /// <summary>Width of everything else in the same line with a long mission, in canvas units.</summary>
    private const float OtherWidth = 1180;

    /// <summary>Whether only the currencies that changed most recently have their own place. The others are combined.</summary>
    public bool ShouldUseLastResourcesCount { get; init; }

    /// <summary>Maximum number of currencies with their own place. Important currencies don't count.</summary>
    public int LastResourcesCount { get; init; }

    /// <summary>Number of places that fit beside the mission on the current screen, but at least one.</summary>
    public int PlaceCount
    {
        get
        {
            if (!ShouldUseLastResourcesCount)
                return int.MaxValue;

            var screenWidth = Loop.Module<Screen>().Aspect * Canvas.ReferenceSize.Y;
            var fittingPlaces = (int)((screenWidth - OtherWidth) / PlaceWidth);
            return Math.Min(LastResourcesCount, Math.Max(1, fittingPlaces));
        }
    }

    /// <summary>Target of the animation for gains.</summary>
    public RectTransform CollectPoint { get; set; } = null!;

    public UiCollection<UiResourceItemView> CollectionResourceItems { get; set; } = null!;

    /// <summary>Stands for all currencies without their own place. It opens the inventory.</summary>
    public Button ButtonOthers { get; set; } = null!;

    /// <summary>Number of currencies without their own place.</summary>
    public Text? TextOthers { get; set; }

    /// <summary>Icons, amounts and names of the currencies without their own place.</summary>
    public UiCollection<UiCurrencyView> CollectionOthers { get; set; } = null!;

    /// <summary>Currencies that are always visible.</summary>
    public UiCollection<UiResourceItemView> CollectionImportantResourceItems { get; set; } = null!;
}
