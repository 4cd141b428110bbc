using System.Globalization;
using System.Numerics;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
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
internal sealed class PricePlate : SceneComponent
{
    private readonly UiCollection<UiCurrencyView> _prices;
    private readonly Image _frame;
    private readonly Image _subject;
    private readonly Image _badge = Labels.Icon(Portraits.Of(Models.Goods.StarBadge), 170);
    private readonly Text _level = Labels.Number("", 92).Stretched();
    private readonly BuildingView? _building;
    private int _shownLevel;

    /// <param name="building">Without one the plate shows prices alone.</param>
    public PricePlate(UiCollection<UiCurrencyView> prices, Image frame, Picture? picture, BuildingView? building)
    {
        (_prices, _frame, _building) = (prices, frame, building);
        _subject = picture is null ? Labels.Sign(Signs.ArrowUp, 330, Tone.Buy.Light) : Labels.Icon(picture, 340);
        this.Stretched().With(
            _subject.At(Side.Center),
            _badge.With(_level).At(Side.TopRight, 10, 50).Hidden(),
            prices.And(new Column { Alignment = Side.Center }).Fitting().At(Side.Bottom, 0, 24));
    }

    protected override void OnUpdate()
    {
        var (rows, paid) = (_prices.GetItems(), 0f);
        foreach (var row in rows)
            paid += Math.Clamp(row.Wallet.Progress, 0, 1);
        _frame.Fill = rows.Count > 0 ? paid / rows.Count : 0;
        // One price is written large; four still leave room for the picture.
        var size = rows.Count switch { <= 1 => 1.5f, 2 => 1.15f, 3 => 0.92f, _ => 0.74f };
        _prices.Transform.LocalScale = new Vector3(size);
        _subject.RectOf().AnchoredPosition = new Vector2(0, rows.Count switch { 0 => 0, 1 => 130, _ => 170 });
        var next = _building is { Level: > 0 } building ? building.Level + 1 : 0;
        if (next == _shownLevel)
            return;
        _shownLevel = next;
        _badge.Object.Active = next > 0;
        _level.Value = next.ToString(CultureInfo.InvariantCulture);
    }
}
