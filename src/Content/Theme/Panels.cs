namespace Content.Theme;

/// <summary>Sheets, cards, cells, ribbons and speech bubbles: the backgrounds of windows.</summary>
public static class Panels
{
    private static readonly Color Wood = Color.Hex("#8A5F3C");

    private static readonly Color ThreadColor = Color.Hex("#F6D58C");

    private const float RibbonHeight = 80;

    public static readonly RoundedBox SheetBox = new()
    {
        Radius = 24,
        Top = Tone.Cream,
        Bottom = Color.Hex("#F3E4C3"),
        BorderWidth = 7,
        BorderColor = Wood,
        Lip = 5,
        LipColor = Color.Hex("#6B4629"),
        Shadow = 40,
        ShadowOffset = 14,
        ShadowColor = Tone.Ink.WithAlpha(0.45f),
    };

    /// <summary>An entry of a list. It can't be clicked, so it has no dark border.</summary>
    public static readonly RoundedBox CardBox = Paper("#FFFCF4", "#FAEED3", border: "#C9A373");

    /// <summary>An entry that can be bought or selected.</summary>
    public static readonly RoundedBox TileBox = Paper("#FFFCF4", "#FAEED3", border: "#A97E52", lip: 6);

    /// <summary>A border around something that the player should click.</summary>
    public static readonly RoundedBox HaloBox = new()
    {
        Radius = 24,
        Fill = Color.Clear,
        BorderWidth = 6,
        BorderColor = Tone.Reward.Light,
    };

    /// <summary>A border around the selected entry, for entries directly in front of the world.</summary>
    public static readonly RoundedBox ChosenBox = new()
    {
        Radius = 26,
        Fill = Color.Clear,
        BorderWidth = 6,
        BorderColor = Color.White,
    };

    /// <summary>A glow behind a card that the player should click.</summary>
    public static readonly RoundedBox GlowBox = new()
    {
        Radius = 44,
        Fill = Tone.Reward.Color,
        Shadow = 24,
        ShadowColor = Tone.Reward.Color,
    };

    /// <summary>A cell for goods and money. Items with a rank use <see cref="Tone.Cell"/>.</summary>
    public static readonly RoundedBox CellBox = Paper("#FFFCF4", "#F6E4BF", border: "#A97E52");

    /// <summary>Background for special occasions, such as offers, merging and the last day of the week.</summary>
    public static readonly RoundedBox SpecialBox = Paper("#FFF3CF", "#F5D384", border: "#B98A45");

    /// <summary>A recessed slot for an icon.</summary>
    public static readonly RoundedBox SlotBox = new()
    {
        Radius = 20,
        Top = Color.Hex("#E9D0A3"),
        Bottom = Color.Hex("#F4E3C2"),
        BorderWidth = 3,
        BorderColor = Color.Hex("#D3B07B"),
    };

    public static readonly RoundedBox ShadeBox = new() { Radius = 16, Fill = Tone.DarkBlue.WithAlpha(0.88f) };

    public static readonly RoundedBox BubbleBox = new()
    {
        Radius = 26,
        Fill = Color.Hex("#FFFCF4"),
        BorderWidth = 4,
        BorderColor = Wood,
    };

    /// <summary>A piece of paper on top of the sheet.</summary>
    private static RoundedBox Paper(string top, string bottom, string border, float lip = 0) => new()
    {
        Radius = 18,
        Top = Color.Hex(top),
        Bottom = Color.Hex(bottom),
        BorderWidth = 3,
        BorderColor = Color.Hex(border),
        Lip = lip,
        LipColor = Color.Hex("#D6B483"),
        Shadow = 8,
        ShadowOffset = 4,
        ShadowColor = Color.Hex("#7A4A20").WithAlpha(0.3f),
    };

    /// <summary>A row with centred content.</summary>
    public static Row Row(float spacing, Margins padding) =>
        new() { Spacing = spacing, Padding = padding, Alignment = Side.Center };

    /// <summary>The background of a window.</summary>
    public static Image Sheet(float width, float height) => new Image(SheetBox).Sized(width, height);

    /// <summary>A light card on a sheet, for an entry of a list.</summary>
    public static Image Card(params ReadOnlySpan<UiPart> parts) => new Image(CardBox).With(parts);

    /// <summary>A dark, slightly transparent plate.</summary>
    public static Image Shade(params ReadOnlySpan<UiPart> parts) =>
        new Image(ShadeBox) { CatchesPointer = false }.With(parts);

    /// <summary>A heading on a ribbon with folded ends.</summary>
    public static Box Ribbon(Tone tone, float width, Text title) =>
        Ribbon(tone).Sized(width, RibbonHeight).With(title.Stretched(new Margins(44, 6)));

    /// <summary>A ribbon that is as wide as its content.</summary>
    public static Box Ribbon(Tone tone, params ReadOnlySpan<UiPart> words) =>
        Ribbon(tone).High(RibbonHeight).And(Row(24, new Margins(44, 6))).With(words);

    private static Box Ribbon(Tone tone)
    {
        return new Box().With(
            End(UiIcons.RibbonLeft).At(Side.Left, Side.Center, 6, -16).Free(),
            End(UiIcons.RibbonRight).At(Side.Right, Side.Center, -6, -16).Free(),
            new Image(tone.Plate) { CatchesPointer = false }.Stretched().Free().With(
                Thread().Along(Side.Top, 3, new Margins(2, 2, 9, 0)), Thread().Along(Side.Bottom, 3, new Margins(2, 2, 0, 9))));

        static Image Thread() => new() { Color = ThreadColor, CatchesPointer = false };

        Image End(VectorIcon icon) => new Image(icon)
        {
            Color = tone.Dark,
            Outline = 3,
            OutlineColor = tone.OutlineColor,
            CatchesPointer = false,
        }.Sized(RibbonHeight * 0.92f, RibbonHeight * 0.92f);
    }

    /// <summary>A speech bubble above the speaker. It is as large as its content.</summary>
    public static Box Bubble(params ReadOnlySpan<UiPart> parts)
    {
        var tail = new Image(UiIcons.Tail) { Outline = 4, OutlineColor = Wood, CatchesPointer = false, Color = BubbleBox.Top }
            .Sized(48, 48).At(Side.Bottom, Side.Top, 0, 14).Free();

        // Hides the border between bubble and tail.
        var borderCover = new Image { CatchesPointer = false, Color = BubbleBox.Top }.Sized(26, 7).At(Side.Bottom, 0, -1).Free();
        return new Box().Fitting().And(new Row(), new BubbleTail(tail.RectOf(), borderCover.RectOf())).With(
            tail, Row(10, new Margins(26, 16)).And(new Image(BubbleBox) { CatchesPointer = false }).With(parts), borderCover);
    }

    /// <summary>A speech bubble to the right of the speaker.</summary>
    public static Box BubbleBeside(params ReadOnlySpan<UiPart> parts)
    {
        var tail = new Image(UiIcons.Tail) { Outline = 4, OutlineColor = Wood, CatchesPointer = false, Color = BubbleBox.Top }
            .Sized(48, 48).At(Side.Left, Side.Center, -10, 0).Free();
        tail.Transform.LocalEulerAngles = new Vector3(0, 0, -90);
        var borderCover = new Image { CatchesPointer = false, Color = BubbleBox.Top }.Sized(7, 26).At(Side.Left, -1, 0).Free();
        return new Box().Fitting().And(new Row()).With(
            tail, Row(10, new Margins(26, 16)).And(new Image(BubbleBox)).With(parts), borderCover);
    }
}
