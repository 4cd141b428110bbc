/*
 * Holds the currency display of a reward cell and swaps between two rarity roots, of which
 * SetRarity leaves just one active.
 */
using Game.Goods;

namespace Game.UiViews;

/// <summary>A currency in a list of rewards.</summary>
public sealed class SlotItemCurrencyView : SlotView
{
    public UiCurrencyView CurrencyView { get; set; } = null!;

    public SceneObject RootRarityNormal { get; set; } = null!;

    public SceneObject RootRarityUnique { get; set; } = null!;

    public void SetRarity(bool isUnique)
    {
        RootRarityNormal.Active = !isUnique;
        RootRarityUnique.Active = isUnique;
    }
}
