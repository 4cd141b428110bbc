using Game.Goods;

namespace Game.UiViews;

/// <summary>An amount that was won.</summary>
public sealed class SlotItemCurrencyView : SlotView
{
    public UiCurrencyView CurrencyView { get; set; } = null!;

    public SceneObject RootRarityNormal { get; set; } = null!;

    public SceneObject RootRarityUnique { get; set; } = null!;

    public void SetRarity(bool isUnique) =>
        (RootRarityNormal.Active, RootRarityUnique.Active) = (!isUnique, isUnique);
}
