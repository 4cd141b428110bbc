using Engine.Scenes;
using Engine.Ui;
using Game.Ui;
using R3;

namespace Game.Goods;

/// <summary>One press: what the hero gives, and what he gets for it.</summary>
public sealed class UiGoodsLotView : UiView
{
    private GoodsLot? _lot;
    private Action<GoodsLot>? _press;

    public required UiCollection<UiCurrencyView> Goods { get; init; }

    public required Text TextCoins { get; init; }

    /// <summary>Shown where it is a sale.</summary>
    public required SceneObject Gain { get; init; }

    public required Button Button { get; init; }

    /// <summary>Beckons.</summary>
    public required SceneObject Hand { get; init; }

    public void Set(GoodsLot lot, Action<GoodsLot>? press)
    {
        (_lot, _press) = (lot, press);
        Goods.Resize(lot.Goods.Count);
        for (var i = 0; i < lot.Goods.Count; i++)
            Goods.GetItems()[i].Set(lot.Goods[i].Currency, lot.Goods[i].Amount);
        TextCoins.Value = lot.Coins.ToFormatNumber();
        Gain.Active = lot.Coins > 0;
        Button.Object.Active = !lot.IsGiven;
        Hand.Active = !lot.IsMaterial;
    }

    protected override void OnCreated() => Button.Clicked.Subscribe(_ => _press?.Invoke(_lot!));
}
