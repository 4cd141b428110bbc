using Game.Goods;

namespace Content.Theme;

/// <summary>
/// The one sign of the world: a navy board, always as wide. Each of its lines has the picture on the left and the number on
/// the right, so that all pictures stand below each other.
/// </summary>
public static class Tags
{
    public const float Width = 330;

    /// <summary>Of a board in the world, as a multiple of <see cref="Canvas.WorldScale"/>.</summary>
    public const float Scale = 1;

    /// <summary>Of a line.</summary>
    public const float Height = 96;

    /// <summary>Of a cell.</summary>
    public const float CellHeight = 84;

    /// <summary>From the left end of a line to its number.</summary>
    private const float Column = 122;

    private const float Rim = 16;

    public static readonly RoundedBox Box = Plate(Color.Hex("#FFF4DF"));

    /// <summary>Its rim is like the ring of a stone that takes a price.</summary>
    private static readonly RoundedBox PriceBox = Plate(Color.Hex("#F0674C"));

    /// <summary>And this one like that of a stone that takes goods.</summary>
    public static readonly RoundedBox GoodsBox = Plate(Color.Hex("#FFB92E"));

    private static readonly RoundedBox Unseen = new() { Fill = Color.Clear };

    /// <summary>As high as its lines.</summary>
    public static Image Board(params ReadOnlySpan<UiPart> lines) => Board(Box, lines);

    /// <summary>The same for what something costs.</summary>
    public static Image Price() => Board(PriceBox, []);

    private static Image Board(RoundedBox box, ReadOnlySpan<UiPart> lines) => new Image(box) { CatchesPointer = false }
        .Wide(Width).Fitting(Axes.Vertical).And(new Column { Padding = new Margins(Rim, Rim - 4) }).With(lines);

    /// <summary>Low and as wide as what is on it, for several things at once.</summary>
    public static Image Strip(params ReadOnlySpan<UiPart> cells) => Strip(Box, cells);

    public static Image Strip(RoundedBox box, params ReadOnlySpan<UiPart> cells) => new Image(box) { CatchesPointer = false }.Fitting()
        .And(new Row { Padding = new Margins(Rim + 8, Rim - 4), Spacing = Rim, Alignment = Side.Center }).With(cells);

    /// <summary>The same with a thin bar that fills below all of it.</summary>
    public static Image Timed(Image bar, params ReadOnlySpan<UiPart> cells)
    {
        (bar.CatchesPointer, bar.Fill) = (false, 0);
        return Strip([.. cells, Track().With(bar.Stretched(3))]);
    }

    private static RoundedBox Plate(Color rim) => new()
    {
        Radius = 44,
        Fill = Color.Hex("#20376F").WithAlpha(0.9f),
        Rim = 8,
        RimColor = rim,
    };

    /// <summary>Covers what it lies on, unseen.</summary>
    public static Button Over(Button button) => button.Stretched().And(new Image(Unseen)).Free();

    /// <summary>Along the lower edge of a strip.</summary>
    public static Image Track() => new Image(Bars.Track) { CatchesPointer = false }
        .Along(Side.Bottom, 16, new Margins(36, 36, 0, 7)).Free();

    /// <summary>A part of it: a thing, and how much.</summary>
    public static UiCurrencyView Cell()
    {
        var view = new UiCurrencyView { Icon = new Image { CatchesPointer = false }, TextAmount = Labels.Number("", 62) };
        return view.Fitting().And(new Row { Alignment = Side.Center })
            .With(view.Icon.Sized(CellHeight, CellHeight), view.TextAmount);
    }

    /// <summary>What it is about, and how much.</summary>
    public static UiCurrencyView Line()
    {
        var view = new UiCurrencyView { Icon = new Image { CatchesPointer = false }, TextAmount = Labels.Number("", 82) };
        return view.Lay(view.Icon, view.TextAmount);
    }

    /// <summary>A line for what has no number.</summary>
    public static Box Line(Image picture, params ReadOnlySpan<UiPart> rest) => new Box().Lay(picture, new Text("")).With(rest);

    /// <summary>A last line that fills up.</summary>
    public static Box Progress(Image bar)
    {
        (bar.CatchesPointer, bar.Fill) = (false, 0);
        return new Box().Sized(Width - 2 * Rim, 34).With(
            new Image(Bars.Track) { CatchesPointer = false }.Stretched(new Margins(6, 6, 0, 4)).With(bar.Stretched(5)));
    }

    /// <summary>Where numbers begin, for what stands in their place.</summary>
    public static T InPlaceOfNumber<T>(this T part) where T : SceneComponent => part.At(Side.Left, Column, 0);

    /// <summary>Puts a picture and a number where all of them are.</summary>
    public static T Lay<T>(this T line, Image picture, Text amount) where T : SceneComponent
    {
        amount.Alignment = Side.Left;
        return line.Sized(Width - 2 * Rim, Height).With(
            picture.Sized(Height + 10, Height + 10).At(Side.Left, 8, 0), amount.Stretched(new Margins(Column, 0, 0, 0)));
    }
}
