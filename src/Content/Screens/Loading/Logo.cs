using Content.Models;
using Content.Theme;

namespace Content.Screens;

/// <summary>The name of the game in golden letters on an arc. The first one has a crown.</summary>
internal static class Logo
{
    private const string Name = "Holmward";
    private const float Size = 190;

    /// <summary>Angle between two letters, in degrees.</summary>
    private const float LetterAngle = 2.6f;

    /// <summary>
    /// How much lower the letters next to the middle are. The drop grows with the square of the distance.
    /// </summary>
    private const float OuterDrop = 3.4f;

    public static Box Build()
    {
        var letters = new Row { Spacing = -4, Alignment = Side.Top }.Fitting().At(Side.Top);
        var middle = (Name.Length - 1) / 2f;
        for (var i = 0; i < Name.Length; i++)
        {
            var offset = i - middle;
            var letter = Letter(Name[i]);
            letter.RectOf().LocalEulerAngles = new Vector3(0, 0, -offset * LetterAngle);
            letters.With(new Row { Padding = new Margins(0, 0, offset * offset * OuterDrop, 0) }.Fitting().With(letter));
        }

        var crown = Labels.Icon(ModelIcons.Of(Castle.Crown, new Vector3(0, 0, 16), pixels: 256), 150);
        return new Box().Sized(1300, 300).With(letters, crown.At(Side.Top, Side.Center, -436, -44));
    }

    private static Text Letter(char letter) => new(letter.ToString())
    {
        Size = Size,
        BottomColor = Color.Hex("#FFA91F"),
        Outline = 13,
        OutlineColor = Color.Hex("#1E3F94"),
        ShadowOffset = 14,
    };
}
