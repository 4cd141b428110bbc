using Game.Goods;

namespace Content.Places;

/// <summary>
/// Shows an icon from a distance, and a board to a hero who stands on the stone. The goods that he can deliver are shown
/// above the board.
/// </summary>
internal sealed class VisitorPlate : ZoneSignContent
{
    /// <summary>Distance between the board and the goods above it, in UI units.</summary>
    private const float DeliveryDistance = 10;

    private readonly Image _icon;
    private readonly CanvasDelivery? _delivery;
    private readonly GroundSign? _sign;
    private readonly FadeGroup _pointerGroup = new();

    /// <param name="board">Content of the board. It grows upwards from its lower edge.</param>
    /// <param name="delivery">Set if goods are delivered here.</param>
    /// <param name="sign">Sign of the stone, if goods are delivered here.</param>
    public VisitorPlate(Image icon, Box board, CanvasDelivery? delivery = null, GroundSign? sign = null) : base(board)
    {
        _icon = icon;
        _delivery = delivery;
        _sign = sign;
        this.Stretched().And(_pointerGroup).With(_icon, board);
        if (delivery is not null)
            this.With(delivery.Lot.At(Side.Bottom));
        Arrange();
    }

    /// <inheritdoc/>
    public override bool HasContent => IsOpen
        && (_delivery?.Lot.Object.Active == true || ContentArea.On(Board.Object, Board.Transform) is not null);

    /// <inheritdoc/>
    public override bool IsForVisitors => true;

    protected override void Arrange()
    {
        base.Arrange();
        _icon.Object.Active = !IsOpen;
        _delivery?.Lot.Object.Active = false;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();

        // While the hero is on his way, clicks go through the board to the zone, which sends him here again.
        var isClickable = _sign is not { IsInUse: false };
        _pointerGroup.Interactable = isClickable;
        _pointerGroup.BlocksPointer = isClickable;
        if (!IsOpen || _delivery?.FindGoods?.Invoke() is not { } lot)
            return;

        var view = _delivery.Lot;
        view.Object.Active = lot.Goods.Count > 0;
        view.Set(lot);
        _delivery.ButtonPay!.Object.Active = !Zone.IsActive;

        // The board is hidden while the line above shows what the hero gets.
        Board.Object.Active = lot.Coins == 0;
        var boardArea = lot.Coins > 0 ? null : ContentArea.On(Board.Object, Board.Transform);
        var boardHeight = boardArea is { } area ? area.Max.Y + DeliveryDistance : 0;
        view.RectOf().AnchoredPosition = new Vector2(0, BoardFoot + boardHeight);
    }
}
