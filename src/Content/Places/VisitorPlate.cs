using Engine.Ui;

namespace Content.Places;

/// <summary>
/// From afar a picture of what happens on the stone, and for the hero who stands there a board of its own.
/// </summary>
internal sealed class VisitorPlate : PlateText
{
    private readonly Image _picture;

    /// <param name="board">Grows upwards from its lower edge.</param>
    public VisitorPlate(Image picture, Box board) : base(board)
    {
        _picture = picture;
        this.Stretched().With(picture, board);
        Arrange();
    }

    /// <inheritdoc/>
    public override bool HasNews => IsOpen && Writing.On(Board.Object, Board.Transform) is not null;

    /// <inheritdoc/>
    public override bool IsForVisitors => true;

    protected override void Arrange()
    {
        base.Arrange();
        _picture.Object.Active = !IsOpen;
    }
}
