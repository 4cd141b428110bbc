using Game.Goods;

namespace Content.Places;

/// <summary>
/// From afar a picture of what happens on the stone, and for the hero who stands there a board of its own. Above that stands
/// what he leaves there.
/// </summary>
internal sealed class VisitorPlate : PlateText
{
    private const float Gap = 10;

    private readonly Image _picture;
    private readonly CanvasDelivery? _delivery;

    /// <param name="board">Grows upwards from its lower edge.</param>
    /// <param name="delivery">If it takes goods.</param>
    public VisitorPlate(Image picture, Box board, CanvasDelivery? delivery = null) : base(board)
    {
        (_picture, _delivery) = (picture, delivery);
        this.Stretched().With(_picture, board);
        if (delivery is not null)
            this.With(delivery.Lot.At(Side.Bottom));
        Arrange();
    }

    /// <inheritdoc/>
    public override bool HasNews => IsOpen
        && (_delivery?.Lot.Object.Active == true || Writing.On(Board.Object, Board.Transform) is not null);

    /// <inheritdoc/>
    public override bool IsForVisitors => true;

    protected override void Arrange()
    {
        base.Arrange();
        _picture.Object.Active = !IsOpen;
        _delivery?.Lot.Object.Active = false;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsOpen || _delivery?.Find?.Invoke() is not { } lot)
            return;
        var view = _delivery.Lot;
        view.Object.Active = lot.Goods.Count > 0;
        view.Set(lot);
        _delivery.ButtonPay!.Object.Active = !Zone.IsActive;
        // Who reads what he gets needn't know what else is there.
        Board.Object.Active = lot.Coins == 0;
        var board = lot.Coins > 0 ? null : Writing.On(Board.Object, Board.Transform);
        view.RectOf().AnchoredPosition = new Vector2(0, BoardFoot + (board is { } area ? area.Max.Y + Gap : 0));
    }
}
