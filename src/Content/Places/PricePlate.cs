using Content.Models;
using Content.Screens;
using Content.Theme;
using Game.Buildings;

namespace Content.Places;

/// <summary>
/// Says for how much the hero gets the next level: a line for each currency. The frame shows how much of the whole price is
/// paid. From afar there is a hammer, with an arrow up where something stands already.
/// </summary>
internal sealed class PricePlate : PlateText
{
    private const float HintGap = 14;

    private readonly CanvasBuild _writing;
    private readonly ZoneStone _stone;
    private readonly Image _hammer = Labels.Icon(Portraits.Of(Tools.Hammer, new Vector3(0, 0, -35)), 200);
    private readonly Image _up = Labels.Sign(Signs.ArrowUp, 110, Tone.Buy.Color);
    private readonly Row _hints;
    private readonly Text _advice;
    private readonly BuildingView? _building;

    /// <param name="building">Without one the plate shows prices alone.</param>
    public PricePlate(CanvasBuild writing, ZoneStone stone, BuildingView? building) : base(Tags.Price())
    {
        (_writing, _stone, _building) = (writing, stone, building);
        _advice = Labels.Bright("", 38).Says(writing.Advice!, "general_pay_by_staying");
        (_advice.Wraps, _advice.Alignment, _advice.LeastSize) = (true, Side.Center, 30);
        // Nothing is piled up over the hero, and nobody asks for more while he has something to pay with. A window that opens
        // there would cover it.
        _hints = PriceHints.Beside(writing.CollectionCanvasResourcesMarketInfo!, writing.CollectionUiCanvasResourcesButton!,
            () => (Zone.IsTaking ? stone.View.IsInUse : stone.View.IsNear) && Zone.HasUseFor?.Invoke() != true);
        this.Stretched().With(
            _hammer.With(_up.At(Side.Right, 12, 0)).At(Side.Bottom, 0, Middle - 70),
            Board.And(writing.CollectionCurrencyView!).With(
                _advice.And(writing.Advice!).Wide(Tags.Width - 40),
                Tags.Over(writing.ButtonPay!)),
            _hints);
        Arrange();
    }

    /// <summary>What can't be bought yet has no price.</summary>
    public override bool IsBlank => !Object.IsActiveInHierarchy;

    protected override void Arrange()
    {
        base.Arrange();
        _hammer.Object.Active = !IsOpen;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // He reads it while the ring closes, before anything is gone.
        _advice.Object.Active = _stone.View.IsInUse && Zone.HasUseFor?.Invoke() != false && _advice.Value.Length > 0;
        // From beside the stone a click leads there.
        _writing.ButtonPay!.Object.Active = _stone.View.IsInUse && !Zone.IsActive;
        // Whoever clicks once more on what he is paying stays where he is.
        ((Image)Board).CatchesPointer = _stone.View.IsInUse;
        var (rows, paid) = (_writing.CollectionCurrencyView!.GetItems(), 0f);
        foreach (var row in rows)
        {
            paid += Math.Clamp(row.Wallet.Progress, 0, 1);
            // What is paid is no price any more.
            row.Object.Active = row.Wallet.Progress < 1;
            row.ImageProgress!.Object.Parent!.Active = row.Wallet.Progress > 0;
            row.TextAmount.Color = row.IsShort?.Invoke() == true ? Tone.Lacking : Color.White;
        }

        Board.Object.Active = IsOpen && paid < rows.Count;
        _stone.Frame.Fill = rows.Count > 0 ? paid / rows.Count : 0;
        _hints.RectOf().AnchoredPosition = new Vector2(Tags.Width / 2 + HintGap, BoardFoot);
        _up.Object.Active = _building is { Level: > 0 };
    }
}
