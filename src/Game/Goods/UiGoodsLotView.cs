using Game.Ui;

namespace Game.Goods;

/// <summary>What the hero gives, and what he gets for it.</summary>
public sealed class UiGoodsLotView : UiView
{
    public required UiCollection<UiCurrencyView> Goods { get; init; }

    /// <summary>Stands before what his task costs.</summary>
    public required SceneObject Needed { get; init; }

    public required Color ColorNeeded { get; init; }

    public required Text TextCoins { get; init; }

    /// <summary>The coins, and the arrow to them: shown where it is a sale.</summary>
    public required SceneObject[] Gain { get; init; }

    /// <summary>Stands in place of the gain while there is no room.</summary>
    public SceneObject Full { get; set; } = null!;

    public void Set(GoodsLot lot)
    {
        Goods.Resize(lot.Goods.Count);
        foreach (var (view, good) in Goods.GetItems().Zip(lot.Goods))
        {
            view.Set(good.Currency, good.Amount);
            view.TextAmount.Color = lot.IsNeeded(good) ? ColorNeeded : Color.White;
        }

        Needed.Active = lot.Goods.Any(lot.IsNeeded);
        TextCoins.Value = lot.Coins.ToFormatNumber();
        foreach (var part in Gain)
            part.Active = lot is { Coins: > 0, IsFull: false };
        Full.Active = lot.IsFull;
    }
}
