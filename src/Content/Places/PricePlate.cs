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
    /// <summary>Distance between the board and the hints, in UI units.</summary>
    private const float HintDistance = 14;

    private readonly CanvasBuild _canvas;
    private readonly ZoneStone _stone;
    private readonly Image _hammer = Labels.Icon(ModelIcons.Of(Tools.Hammer, new Vector3(0, 0, -35)), 200);
    private readonly Image _upgradeArrow = Labels.Icon(UiIcons.ArrowUp, 110, Tone.Buy.Color);
    private readonly Row _hintRow;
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
        _hintRow = PriceHints.Beside(canvas.CollectionCanvasResourcesMarketInfo!, canvas.CollectionUiCanvasResourcesButton!,
            NeedsHints);
        this.Stretched().With(
            _hammer.With(_upgradeArrow.At(Side.Right, 12, 0)).At(Side.Bottom, 0, Middle - 70),
            Board.And(canvas.CollectionCurrencyView!).With(
                _advice,
                _reentryAdvice,
                WorldBoards.CoverParent(canvas.ButtonPay!)),
            _hintRow);
        Arrange();
    }

    /// <summary>Whether the plate is hidden, because the building isn't available yet.</summary>
    public override bool IsBlank => !Object.IsActiveInHierarchy;

    protected override void Arrange()
    {
        base.Arrange();
        _hammer.Object.Active = !IsOpen;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();

        _advice.Object.Active = IsAdviceVisible();
        _reentryAdvice.Object.Active = Zone.HasAppearedUnderHero;

        // While the hero is beside the stone, a click sends him onto it.
        _canvas.ButtonPay!.Object.Active = _stone.Sign.IsInUse && !Zone.IsActive;

        // While the hero is paying, a click on the price must not send him elsewhere.
        ((Image)Board).CatchesPointer = _stone.Sign.IsInUse;

        UpdatePrice();
        _hintRow.RectOf().AnchoredPosition = new Vector2(WorldBoards.Width / 2 + HintDistance, BoardFoot);
        _upgradeArrow.Object.Active = _building is { Level: > 0 };
    }

    private void UpdatePrice()
    {
        var lines = _canvas.CollectionCurrencyView!.GetItems();

        // Sum of the fractions of all currencies that have been paid.
        var paid = 0f;
        foreach (var line in lines)
        {
            paid += Math.Clamp(line.Wallet.Progress, 0, 1);

            // Hide currencies that have been paid completely.
            line.Object.Active = line.Wallet.Progress < 1;
            line.ImageProgress!.Object.Parent!.Active = line.Wallet.Progress > 0;
            line.TextAmount.Color = line.IsUnaffordable?.Invoke() == true ? Tone.Lacking : Color.White;
        }

        Board.Object.Active = IsOpen && paid < lines.Count;
        _stone.Frame.Fill = lines.Count > 0 ? paid / lines.Count : 0;
    }

    private bool NeedsHints()
    {
        var isHeroHere = Zone.TakesGoods ? _stone.Sign.IsInUse : _stone.Sign.IsNear;
        return isHeroHere && Zone.IsUseful?.Invoke() != true;
    }

    /// <summary>
    /// Whether the text above the price is visible. One about the purpose always is. The advice to stay only appears while the
    /// hero is on the stone and can pay something.
    /// </summary>
    private bool IsAdviceVisible()
    {
        if (_advice.Value.Length == 0)
            return false;

        return _purpose is not null
            || (Zone.TakesGoods && _stone.Sign.IsInUse && Zone.IsUseful?.Invoke() != false);
    }
}
