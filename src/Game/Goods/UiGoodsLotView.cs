using Engine.Scenes;
using Engine.Ui;
using Game.Ui;
using R3;

namespace Game.Goods;

/// <summary>One press: what the hero gives, and what he gets for it.</summary>
public sealed class UiGoodsLotView : UiView
{
    /// <summary>Once there is nothing to press.</summary>
    private const float Faded = 0.65f;

    /// <summary>Seconds until what he has given is no news any more. It keeps its place, unseen.</summary>
    private const double Read = 1;

    private GoodsLot? _lot;
    private double _lastOpen;
    private Action<GoodsLot>? _press;

    public required UiCollection<UiCurrencyView> Goods { get; init; }

    public required Text TextCoins { get; init; }

    /// <summary>Shown where it is a sale.</summary>
    public required SceneObject Gain { get; init; }

    /// <summary>From one to the other.</summary>
    public required SceneObject Arrow { get; init; }

    /// <summary>In its place once he has given it.</summary>
    public required SceneObject Done { get; init; }

    public required Button Button { get; init; }

    public required SceneObject Hand { get; init; }

    public required FadeGroup Fade { get; init; }

    public override void ResetItemState() => Object.SetFirstSibling();

    public void Set(GoodsLot lot, Action<GoodsLot>? press)
    {
        (_lot, _press) = (lot, press);
        Button.Object.Active = lot.IsOpen;
        Arrow.Active = lot is { IsOpen: true, IsSale: true };
        Done.Active = !lot.IsOpen;
        if (!lot.IsOpen)
        {
            Fade.Alpha = Faded * (float)Math.Clamp(1 + Read - (Clock.UnscaledTime - _lastOpen), 0, 1);
            return;
        }

        (Fade.Alpha, _lastOpen) = (1, Clock.UnscaledTime);
        Goods.Resize(lot.Goods.Count);
        foreach (var (view, good) in Goods.GetItems().Zip(lot.Goods))
        {
            view.Set(good.Currency, good.Amount);
            view.Object.Active = good.Amount > 0;
        }

        TextCoins.Value = lot.Coins.ToFormatNumber();
        Gain.Active = lot.IsSale;
        Hand.Active = lot.Beckons;
    }

    protected override void OnCreated() => Button.Clicked.Subscribe(_ =>
    {
        _press?.Invoke(_lot!);
        // Enter means another line from now on.
        Loop.Module<Canvases>().Settle();
    });
}
