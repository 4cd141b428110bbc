using Engine.Scenes;
using Engine.Ui;
using Game.Ui;
using R3;

namespace Game.Goods;

/// <summary>One press: what the hero gives, and what he gets for it.</summary>
public sealed class UiGoodsLotView : UiView
{
    /// <summary>Seconds in which a sign goes on which there is nothing any more. It keeps its place, unseen.</summary>
    private const float FadeSeconds = 0.4f;

    private GoodsLot? _lot;
    private Action<GoodsLot>? _press;

    public required UiCollection<UiCurrencyView> Goods { get; init; }

    public required Text TextCoins { get; init; }

    /// <summary>Shown where it is a sale.</summary>
    public required SceneObject Gain { get; init; }

    /// <summary>From one to the other.</summary>
    public required SceneObject Arrow { get; init; }

    public required Button Button { get; init; }

    public required SceneObject Hand { get; init; }

    public required FadeGroup Fade { get; init; }

    public override void ResetItemState() => Object.SetFirstSibling();

    public void Set(GoodsLot lot, Action<GoodsLot>? press)
    {
        (_lot, _press) = (lot, press);
        Button.Object.Active = lot.IsOpen;
        Fade.Alpha = lot.IsShown ? 1 : MathF.Max(0, Fade.Alpha - Clock.UnscaledDelta / FadeSeconds);
        if (!lot.IsShown)
            return;
        Goods.Resize(lot.Goods.Count);
        foreach (var (view, good) in Goods.GetItems().Zip(lot.Goods))
        {
            view.Set(good.Currency, good.Amount);
            view.Object.Active = good.Amount > 0;
        }

        TextCoins.Value = lot.Coins.ToFormatNumber();
        Gain.Active = Arrow.Active = lot.IsSale;
        Hand.Active = lot.Beckons;
    }

    protected override void OnCreated() => Button.Clicked.Subscribe(_ =>
    {
        _press?.Invoke(_lot!);
        // Enter means another line from now on.
        Loop.Module<Canvases>().Settle();
    });
}
