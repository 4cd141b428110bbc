using System.Globalization;
using System.Numerics;
using Content.Theme;
using Engine.Drawing;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Models.Buildings;
using Game.UiViews;
using Libs.OpenUI;

namespace Content.Places;

/// <summary>
/// Says what the hero gets here and for how much: a picture of the building, the level that it will have, and a row for
/// each currency. The frame shows how much of the whole price is paid.
/// </summary>
internal sealed class PricePlate : PlateText
{
    private const float HintGap = 30;

    private readonly UiCollection<UiCurrencyView> _prices;
    private readonly Image _frame;
    private readonly Image _subject;
    private readonly Image _badge = Labels.Icon(Portraits.Of(Models.Goods.StarBadge), 230);
    private readonly Text _level = Labels.Number("", 84).Stretched();
    private readonly Column _rows = new() { Alignment = Side.Center };
    private readonly Column _hints;
    private readonly BuildingView? _building;
    private int _shownLevel;

    /// <param name="building">Without one the plate shows prices alone.</param>
    /// <param name="hints">Stand above all that is shown.</param>
    public PricePlate(UiCollection<UiCurrencyView> prices, Image frame, Picture? picture, BuildingView? building,
        Column hints)
    {
        (_prices, _frame, _building, _hints) = (prices, frame, building, hints);
        _subject = picture is null ? Labels.Sign(Signs.ArrowUp, 330, Tone.Buy.Light) : Labels.Icon(picture, 340);
        this.Stretched().With(
            _subject.At(Side.Center),
            _badge.With(_level).At(Side.TopRight, 10, 50).Hidden(),
            Board.Fitting().At(Side.Bottom, 0, Foot).And(_rows, prices),
            hints);
    }

    /// <inheritdoc/>
    public override float Above => (HintGap + _hints.RectOf().Height) * Canvas.WorldScale;

    protected override void Arrange()
    {
        _rows.Padding = IsRaised ? new Margins(28, 8) : default;
        _subject.Object.Active = !IsRaised;
        _badge.Object.Active = !IsRaised && _shownLevel > 0;
    }

    protected override void OnUpdate()
    {
        var (rows, paid) = (_prices.GetItems(), 0f);
        foreach (var row in rows)
            paid += Math.Clamp(row.Wallet.Progress, 0, 1);
        _frame.Fill = rows.Count > 0 ? paid / rows.Count : 0;
        // One price is written large; four still leave room for the picture.
        var size = IsRaised ? RaisedSize : rows.Count switch { <= 1 => 1.5f, 2 => 1.15f, 3 => 0.92f, _ => 0.74f };
        Board.Transform.LocalScale = new Vector3(size);
        var top = IsRaised ? Foot + Board.RectOf().Height * size : this.RectOf().Height;
        _hints.RectOf().AnchoredPosition = new Vector2(0, top + HintGap);
        _subject.RectOf().AnchoredPosition = new Vector2(0, rows.Count switch { 0 => 0, 1 => 130, _ => 170 });
        var next = _building is { Level: > 0 } building ? building.Level + 1 : 0;
        if (next == _shownLevel)
            return;
        if (next > 0)
        {
            if (_building!.BuildingData.PictureOfLevel(next) is not { } picture)
                return;
            _subject.Picture = picture;
        }

        _shownLevel = next;
        Arrange();
        _level.Value = next.ToString(CultureInfo.InvariantCulture);
    }
}
