using System.Globalization;
using Content.Models;
using Content.Theme;
using Game.Buildings;

namespace Content.Places;

/// <summary>
/// Says for how much the hero gets the next level: a line for each currency. The frame shows how much of the whole price is
/// paid. From afar there is a hammer where nothing stands yet, and else the star of the next level with an arrow up.
/// </summary>
internal sealed class PricePlate : PlateText
{
    private const float HintGap = 14;

    private readonly CanvasBuild _writing;
    private readonly ZoneStone _stone;
    private readonly Image _hammer = Labels.Icon(Portraits.Of(Tools.Hammer, new Vector3(0, 0, -35)), 200);
    private readonly (Image Star, Text Level) _far = Badge(150);
    private readonly Row _hints;
    private readonly BuildingView? _building;
    private int _shownLevel;

    /// <param name="building">Without one the plate shows prices alone.</param>
    public PricePlate(CanvasBuild writing, ZoneStone stone, BuildingView? building) : base(Tags.Board())
    {
        (_writing, _stone, _building) = (writing, stone, building);
        // Nothing is piled up over the hero, and nobody asks for more while he has something to pay with.
        _hints = PriceHints.Beside(writing.CollectionCanvasResourcesMarketInfo!, writing.CollectionUiCanvasResourcesButton!,
            () => stone.View.IsInUse && Zone.HasUseFor?.Invoke() != true);
        this.Stretched().With(
            _hammer.At(Side.Bottom, 0, Middle - 70),
            _far.Star.At(Side.Bottom, 0, Middle - 45),
            Board.And(writing.CollectionCurrencyView!).With(
                Tags.Over(writing.ButtonPay!)),
            _hints);
        Arrange();
    }

    protected override void Arrange()
    {
        base.Arrange();
        _hammer.Object.Active = !IsOpen && _shownLevel == 0;
        _far.Star.Object.Active = !IsOpen && _shownLevel > 0;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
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
        var next = _building is { Level: > 0 } building ? building.Level + 1 : 0;
        if (next == _shownLevel)
            return;
        _shownLevel = next;
        _far.Level.Value = next.ToString(CultureInfo.InvariantCulture);
        Arrange();
    }

    private static (Image Star, Text Level) Badge(float size)
    {
        var level = Labels.Number("", size * 0.46f).Stretched();
        var up = Labels.Sign(Signs.ArrowUp, size * 0.5f).At(Side.Right, size * 0.22f, size * 0.04f);
        up.Color = Tone.Buy.Light;
        return (Labels.Icon(Portraits.Of(Goods.StarBadge), size).With(up, level), level);
    }
}
