using Engine.Drawing;
using Engine.Ui;

namespace Content.Theme;

/// <summary>Things that the player owns, in squares that say how precious they are.</summary>
public static class Cells
{
    public const float Size = 140;

    /// <summary>A piece of equipment with its level.</summary>
    public static Button Item(int rank, Picture picture, string level, Image? badge = null, float size = Size)
    {
        var body = new Image(Tone.Ranks[rank].Cell);
        var face = new Box().Stretched().With(
            Pictures.Thing(picture, size * 0.78f).At(Side.Center, 0, 6),
            Labels.Number(level, size * 0.22f).Sized(size * 0.5f, size * 0.26f).At(Side.BottomRight, -4, 12));
        var button = new Button { Body = body, Face = face.RectOf() }.Sized(size, size).And(body).With(face);
        return badge is null ? button : button.With(badge.At(Side.TopRight, Side.Center, -12, -12));
    }

    /// <summary>Can't be chosen now: it sinks into the ground.</summary>
    public static Button Veiled(this Button cell)
    {
        cell.Interactable = false;
        return cell.With(new Image(VeilBox) { CatchesPointer = false }.Stretched());
    }

    private static readonly RoundedBox VeilBox = new() { Radius = 26, Fill = Color.Hex("#EBD2A3").WithAlpha(0.62f) };

    /// <summary>Money and goods, which have no rank.</summary>
    public static Image Good(Picture picture, string amount, float size = Size) =>
        new Image(Tone.PlainCell) { CatchesPointer = false }.Sized(size, size).With(
            Pictures.Thing(picture, size * 0.74f).At(Side.Center, 0, size * 0.08f),
            Labels.Number(amount, size * 0.25f).Sized(size * 0.92f, size * 0.3f).At(Side.Bottom, 0, 10));

    /// <summary>A place for something that isn't there yet: a faint picture of what belongs in it.</summary>
    public static Image Empty(Picture? picture = null, float size = Size)
    {
        var cell = new Image(Panels.SlotBox) { CatchesPointer = false }.Sized(size, size);
        return picture is null ? cell : cell.With(new Image(picture)
        {
            CatchesPointer = false,
            Color = new Color(0.2f, 0.1f, 0.05f, 0.28f),
        }.Sized(size * 0.7f, size * 0.7f).At(Side.Center));
    }
}
