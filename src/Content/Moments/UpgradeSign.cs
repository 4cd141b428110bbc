using Content.Clips;
using Content.Screens;
using Content.Theme;

namespace Content.Moments;

/// <summary>A sign above a building that says in a single line what it has brought, such as "+1 customer".</summary>
public static class UpgradeSign
{
    public static SceneObject Make(VectorIcon icon, string text)
    {
        const int LetterWidth = 36;
        const int IconAndBorderWidth = 170;
        var width = IconAndBorderWidth + LetterWidth * text.Length;
        var background = new Image(WorldBoards.Box) { CatchesPointer = false }.Sized(width, 130).At(Side.Bottom);
        var board = WorldSigns.Mark(0).With(background.With(
            Labels.Icon(icon, 104, Tone.Reward.Color).At(Side.Left, 22, 0),
            Labels.Bright(text, 66).Sized(width - 150, 110).At(Side.Right, -14, 0)));
        return new SceneObject("Gain") { Components = { new ClipPlayer() }, Children = { board.Object }, Active = false };
    }

    /// <summary>Lets the sign pop up, stay long enough to be read, and disappear.</summary>
    public static void Show(SceneObject? sign)
    {
        if (sign is null)
            return;

        new Moment(sign).At(0).Play(sign, ObjectClips.Pop).Sound("GainSign")
            .At(2).Call(() => sign.Play(ObjectClips.Vanish, sign.Destroy));
    }
}
