using Game.Ui;

namespace Game.Goods;

/// <summary>Shows the goods that the hero can deliver, and the coins that he gets for them.</summary>
public sealed class UiGoodsLotView : UiView
{
    public required UiCollection<UiCurrencyView> Goods { get; init; }

    /// <summary>Tells that the player's tasks require these goods, and that they are only taken if the hero stays.</summary>
    public SceneObject TaskWarning { get; set; } = null!;

    public required Text TextCoins { get; init; }

    /// <summary>The coins and the arrow, which are shown if the goods are sold.</summary>
    public required SceneObject[] Gain { get; init; }

    /// <summary>Shown instead of the coins while there is no space left.</summary>
    public SceneObject Full { get; set; } = null!;

    public void Set(DeliverableGoods lot)
    {
        Goods.Resize(lot.Goods.Count);
        foreach (var (view, good) in Goods.GetItems().Zip(lot.Goods))
            view.Set(good.Currency, good.Amount);
        TaskWarning.Active = lot.IsForTask;
        TextCoins.Value = lot.Coins.ToFormatNumber();
        foreach (var part in Gain)
            part.Active = lot is { Coins: > 0, IsFull: false };
        Full.Active = lot.IsFull;
    }
}
