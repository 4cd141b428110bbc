using Content.Models;
using Content.Theme;
using Game.Buildings;

namespace Content.Places;

/// <summary>
/// Shows the price of a building or its next level, with a line for each currency. The frame shows how much has been paid in
/// total. From a distance, there is only a hammer, with an arrow if the building can be upgraded.
/// </summary>
internal sealed class PricePlate : ZoneSignContent
{
    private const float HintDistance = 14;

    private readonly CanvasBuild _canvas;
    private readonly ZoneStone _stone;
    private readonly Image _hammer = Labels.Icon(ModelIcons.Of(Tools.Hammer, new Vector3(0, 0, -35)), 200);
    private readonly Image _upgradeArrow = Labels.Sign(UiIcons.ArrowUp, 110, Tone.Buy.Color);
    private readonly Row _hints;
    private readonly Text _advice;
    private readonly Text _reentryAdvice = Advice("general_pay_by_reentry");
    private readonly BuildingView? _building;
    private readonly string? _purpose;

    /// <param name="building">Building that is paid for, if any. It determines whether the plate shows an upgrade arrow.</param>
    /// <param name="purpose">Key of a text that is always shown above the price.</param>
    public PricePlate(CanvasBuild canvas, ZoneStone stone, BuildingView? building, string? purpose) : base(WorldBoards.Price())
    {
        _canvas = canvas;
        _stone = stone;
        _building = building;
        _purpose = purpose;
        _advice = Advice(purpose ?? "general_pay_by_staying");

        // The hints are beside the price, as they would cover the hero above it. They stay hidden while he can pay
        // something. Where a window opens instead, they are shown before he steps on the stone, since the window would cover
        // them.
        _hints = PriceHints.Beside(canvas.CollectionCanvasResourcesMarketInfo!, canvas.CollectionUiCanvasResourcesButton!,
            () => (Zone.TakesGoods ? stone.View.IsInUse : stone.View.IsNear) && Zone.HasUseFor?.Invoke() != true);
        this.Stretched().With(
            _hammer.With(_upgradeArrow.At(Side.Right, 12, 0)).At(Side.Bottom, 0, Middle - 70),
            Board.And(canvas.CollectionCurrencyView!).With(
                _advice,
                _reentryAdvice,
                WorldBoards.Over(canvas.ButtonPay!)),
            _hints);
        Arrange();
    }

    /// <summary>Hidden while the building isn't available yet.</summary>
    public override bool IsBlank => !Object.IsActiveInHierarchy;

    protected override void Arrange()
    {
        base.Arrange();
        _hammer.Object.Active = !IsOpen;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();

        // The advice is visible while the ring fills, before anything has been paid.
        _advice.Object.Active = _advice.Value.Length > 0
            && (_purpose is not null || (Zone.TakesGoods && _stone.View.IsInUse && Zone.HasUseFor?.Invoke() != false));
        _reentryAdvice.Object.Active = Zone.HasAppearedUnderHero;

        // While the hero is beside the stone, a click sends him onto it.
        _canvas.ButtonPay!.Object.Active = _stone.View.IsInUse && !Zone.IsActive;

        // While the hero is paying, a click on the price must not send him elsewhere.
        ((Image)Board).CatchesPointer = _stone.View.IsInUse;
        var rows = _canvas.CollectionCurrencyView!.GetItems();
        var paid = 0f;
        foreach (var row in rows)
        {
            paid += Math.Clamp(row.Wallet.Progress, 0, 1);

            // Hide currencies that have been paid completely.
            row.Object.Active = row.Wallet.Progress < 1;
            row.ImageProgress!.Object.Parent!.Active = row.Wallet.Progress > 0;
            row.TextAmount.Color = row.IsShort?.Invoke() == true ? Tone.Lacking : Color.White;
        }

        Board.Object.Active = IsOpen && paid < rows.Count;
        _stone.Frame.Fill = rows.Count > 0 ? paid / rows.Count : 0;
        _hints.RectOf().AnchoredPosition = new Vector2(WorldBoards.Width / 2 + HintDistance, BoardFoot);
        _upgradeArrow.Object.Active = _building is { Level: > 0 };
    }
}
