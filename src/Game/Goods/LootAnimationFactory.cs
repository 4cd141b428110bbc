/*
 * Makes loot items by copying one shared template, then handing each copy the loot data and model
 * of its currency.
 */
using Game.Tables;

namespace Game.Goods;

public sealed class LootAnimationFactory(Container container) : ILootAnimationFactory
{
    private static readonly Template<LootAnimation> Template = new("Loot", static () =>
    {
        // A child of its own lets the model turn or scale without the root.
        var view = new SceneObject("view");
        return new SceneObject
        {
            Components = { new LootAnimation { View = view.Transform } },
            Children = { view },
        };
    });

    public LootAnimation Create(CurrencyData currencyData)
    {
        // A currency without a Model3d passes null as the model.
        var loot = container.Copy(Template);
        loot.SetData(currencyData.LootData, currencyData.Model3d?.Build(loot.View.Object));
        return loot;
    }
}
