using System.Numerics;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Goods;

namespace Content.Places;

/// <summary>
/// From afar a picture of what happens on the stone, and for the hero who stands there a board of its own. Where he could
/// leave something, he presses it above that.
/// </summary>
internal sealed class VisitorPlate : PlateText
{
    private const float Gap = 10;

    private readonly Image _picture;
    private readonly CanvasDelivery? _delivery;
    private readonly Column _lines = new Column { Spacing = Gap, Alignment = Side.Center }.Fitting().At(Side.Bottom).Hidden();

    /// <param name="board">Grows upwards from its lower edge.</param>
    /// <param name="delivery">What he could leave, if it takes goods.</param>
    public VisitorPlate(Image picture, Box board, CanvasDelivery? delivery = null) : base(board)
    {
        (_picture, _delivery) = (picture, delivery);
        this.Stretched().With(_picture, board, _lines);
        if (delivery is not null)
            _lines.And(delivery.Lines);
        Arrange();
    }

    /// <inheritdoc/>
    public override bool HasNews => IsOpen && (NeedsPress || Writing.On(Board.Object, Board.Transform) is not null);

    /// <inheritdoc/>
    public override bool IsForVisitors => true;

    /// <inheritdoc/>
    public override bool NeedsPress => _lines.Object.Active;

    protected override void Arrange()
    {
        base.Arrange();
        _picture.Object.Active = !IsOpen;
        _lines.Object.Active = false;
        if (!IsOpen)
            _delivery?.Lots.Clear();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsOpen || _delivery is null)
            return;
        _delivery.Refresh();
        _lines.Object.Active = _delivery.Lines.Count() > 0;
        // Who reads what he would get needn't know what else is there.
        Board.Object.Active = !_delivery.IsSale;
        var board = _delivery.IsSale ? null : Writing.On(Board.Object, Board.Transform);
        _lines.RectOf().AnchoredPosition = new Vector2(0, BoardFoot + (board is { } area ? area.Max.Y + Gap : 0));
    }
}
