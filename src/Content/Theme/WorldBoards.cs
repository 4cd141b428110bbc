using Game.Goods;

namespace Content.Theme;

/// <summary>
/// The signs in the world: dark blue boards of equal width. Each line has an icon on the left and a number on the
/// right, so that they line up.
/// </summary>
public static class WorldBoards
{
    public const float Width = 330;

    /// <summary>Scale of a sign in the world, as a multiple of <see cref="Canvas.WorldScale"/>.</summary>
    public const float Scale = 1;

    /// <summary>Height of a line.</summary>
    public const float LineHeight = 96;

    public const float CellHeight = 84;

    /// <summary>Distance from the left end of a line to its number.</summary>
    private const float NumberX = 122;

    private const float Margin = 16;

    public static readonly RoundedBox Box = Plate(Color.Hex("#FFF4DF"));

    /// <summary>The border has the colour of the ring on the ground where a price is paid.</summary>
    private static readonly RoundedBox PriceBox = Plate(Color.Hex("#F0674C"));

    /// <summary>The border has the colour of the ring on the ground where goods are delivered.</summary>
    public static readonly RoundedBox GoodsBox = Plate(Color.Hex("#FFB92E"));

    private static readonly RoundedBox InvisibleBox = new() { Fill = Color.Clear };

    /// <summary>A board that is as high as its lines.</summary>
    public static Image Board(params ReadOnlySpan<UiPart> lines) => Board(Box, lines);

    /// <summary>A board for a price.</summary>
    public static Image Price() => Board(PriceBox, []);

    private static Image Board(RoundedBox box, ReadOnlySpan<UiPart> lines) => new Image(box) { CatchesPointer = false }
        .Wide(Width).Fitting(Axes.Vertical).And(new Column { Padding = new Margins(Margin, Margin - 4) }).With(lines);

    /// <summary>A low board that is as wide as its content, for several things side by side.</summary>
    public static Image Strip(params ReadOnlySpan<UiPart> cells) => Strip(Box, cells);

    public static Image Strip(RoundedBox box, params ReadOnlySpan<UiPart> cells) =>
        new Image(box) { CatchesPointer = false }.Fitting()
        .And(new Row { Padding = new Margins(Margin + 8, Margin - 4), Spacing = Margin, Alignment = Side.Center }).With(cells);

    /// <summary>A strip with a thin progress bar at its lower edge.</summary>
    public static Image Timed(Image bar, params ReadOnlySpan<UiPart> cells)
    {
        bar.CatchesPointer = false;
        bar.Fill = 0;
        return Strip([.. cells, Track().With(bar.Stretched(3))]);
    }

    private static RoundedBox Plate(Color border) => new()
    {
        Radius = 44,
        Fill = Color.Hex("#20376F").WithAlpha(0.9f),
        BorderWidth = 8,
        BorderColor = border,
    };

    /// <summary>Makes the button invisible and stretches it over its parent.</summary>
    public static Button CoverParent(Button button) => button.Stretched().And(new Image(InvisibleBox)).Free();

    /// <summary>Background of the progress bar at the lower edge of a strip.</summary>
    public static Image Track() => new Image(Bars.Track) { CatchesPointer = false }
        .Along(Side.Bottom, 16, new Margins(36, 36, 0, 7)).Free();

    /// <summary>A part of a strip: an icon with an amount.</summary>
    public static UiCurrencyView Cell()
    {
        var view = new UiCurrencyView { Icon = new Image { CatchesPointer = false }, TextAmount = Labels.Number("", 62) };
        return view.Fitting().And(new Row { Alignment = Side.Center })
            .With(view.Icon.Sized(CellHeight, CellHeight), view.TextAmount);
    }

    /// <summary>A line of a board: an icon with an amount.</summary>
    public static UiCurrencyView Line()
    {
        var view = new UiCurrencyView { Icon = new Image { CatchesPointer = false }, TextAmount = Labels.Number("", 82) };
        return view.WithIconAndNumber(view.Icon, view.TextAmount);
    }

    /// <summary>A line without a number.</summary>
    public static Box Line(Image picture, params ReadOnlySpan<UiPart> others) =>
        new Box().WithIconAndNumber(picture, new Text("")).With(others);

    /// <summary>A progress bar as the last line of a board.</summary>
    public static Box Progress(Image bar)
    {
        bar.CatchesPointer = false;
        bar.Fill = 0;
        return new Box().Sized(Width - 2 * Margin, 34).With(
            new Image(Bars.Track) { CatchesPointer = false }.Stretched(new Margins(6, 6, 0, 4)).With(bar.Stretched(5)));
    }

    /// <summary>Places something where other lines have their number.</summary>
    public static T InPlaceOfNumber<T>(this T part) where T : SceneComponent => part.At(Side.Left, NumberX, 0);

    /// <summary>Places icon and number, so that they line up with those of other lines.</summary>
    private static T WithIconAndNumber<T>(this T line, Image picture, Text amount) where T : SceneComponent
    {
        amount.Alignment = Side.Left;
        return line.Sized(Width - 2 * Margin, LineHeight).With(
            picture.Sized(LineHeight + 10, LineHeight + 10).At(Side.Left, 8, 0), amount.Stretched(new Margins(NumberX, 0, 0, 0)));
    }
}
