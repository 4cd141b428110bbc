using System.Numerics;
using Content.Theme;
using Engine.Ui;

namespace Content.Places;

/// <summary>
/// From afar a picture of what happens on the stone, and for the hero who stands there a board of its own. Where he has to
/// say that he wants it, he presses the picture below that.
/// </summary>
internal sealed class VisitorPlate : PlateText
{
    private const float PressWidth = 220, PressHeight = 140, Gap = 10;

    private readonly Image _picture;
    private readonly Image _press;

    /// <param name="board">Grows upwards from its lower edge.</param>
    /// <param name="small">The same picture, to be pressed.</param>
    public VisitorPlate(Image picture, Box board, Image small, Button button) : base(board)
    {
        _picture = picture;
        _press = new Image(Tags.Box).Sized(PressWidth, PressHeight).At(Side.Bottom).Hidden()
            .With(small.At(Side.Center), Inviting(button));
        this.Stretched().With(_picture, _press, board);
        Arrange();
    }

    /// <inheritdoc/>
    public override bool HasNews =>
        IsOpen && (_press.Object.Active || Writing.On(Board.Object, Board.Transform) is not null);

    /// <inheritdoc/>
    public override bool IsForVisitors => true;

    protected override void Arrange()
    {
        base.Arrange();
        _picture.Object.Active = !IsOpen;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        _press.Object.Active = NeedsPress;
        if (!_press.Object.Active)
            return;
        _press.RectOf().AnchoredPosition = new Vector2(0, BoardFoot);
        Board.RectOf().AnchoredPosition += new Vector2(0, PressHeight + Gap);
    }
}
