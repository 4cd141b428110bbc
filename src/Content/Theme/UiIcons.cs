using static Engine.Ui.Shapes2D;

namespace Content.Theme;

/// <summary>The icons of the UI. Their shapes are thick and round, to match the font.</summary>
public static class UiIcons
{
    /// <summary>
    /// Shared by the cross, plus, check and arrows, so that they look equally heavy beside each
    /// other.
    /// </summary>
    private const float Stroke = 0.2f;

    public static readonly VectorIcon Close = new("Close", p =>
        Join(Line(p, new(-0.55f, -0.55f), new(0.55f, 0.55f), Stroke),
            Line(p, new(-0.55f, 0.55f), new(0.55f, -0.55f), Stroke)));

    public static readonly VectorIcon Plus = new("Plus", p =>
        Join(Line(p, new(-0.62f, 0), new(0.62f, 0), Stroke), Line(p, new(0, -0.62f), new(0, 0.62f), Stroke)));

    public static readonly VectorIcon Check = new("Check", p =>
        Path(p, Stroke, new(-0.62f, 0.02f), new(-0.18f, -0.45f), new(0.64f, 0.5f)));

    public static readonly VectorIcon ArrowRight = new("ArrowRight", Arrow);
    /// <summary>
    /// Turning the point by 90 turns the picture counterclockwise, from right to up; negative
    /// angles lean a shape to the right.
    /// </summary>
    public static readonly VectorIcon ArrowUp = new("ArrowUp", p => Arrow(Turn(p, 90)));

    /// <summary>A thick arrow that points to something on the right.</summary>
    public static readonly VectorIcon Pointer = new("Pointer", p =>
        Polygon(p, 0.1f, new(0.86f, 0), new(0.04f, 0.62f), new(0.04f, 0.24f), new(-0.86f, 0.24f), new(-0.86f, -0.24f),
            new(0.04f, -0.24f), new(0.04f, -0.62f)));

    /// <summary>The sun above the sea, for taking a break.</summary>
    public static readonly VectorIcon Rest = new("Rest", p =>
    {
        // The box ends at -0.66 + 0.5 = -0.16, the centre of the circle, so exactly the upper half
        // of the sun is left.
        var sun = Cut(Circle(p, 0, -0.16f, 0.36f), Box(p, 0, -0.66f, 1, 0.5f, 0));
        var rays = Join(Line(p, new(0, 0.42f), new(0, 0.66f), 0.09f), Line(p, new(-0.42f, 0.24f), new(-0.58f, 0.4f), 0.09f),
            Line(p, new(0.42f, 0.24f), new(0.58f, 0.4f), 0.09f));
        return Join(Join(sun, rays), Line(p, new(-0.68f, -0.34f), new(0.68f, -0.34f), 0.09f),
            Line(p, new(-0.38f, -0.62f), new(0.38f, -0.62f), 0.09f));
    });

    /// <summary>A film, for watching an advertisement.</summary>
    public static readonly VectorIcon Film = new("Film", p => Cut(Box(p, 0, 0, 0.8f, 0.62f, 0.2f),
        Polygon(p, 0.06f, new(-0.22f, 0.32f), new(0.34f, 0), new(-0.22f, -0.32f))));

    public static readonly VectorIcon Star = new("Star", FivePoints);

    public static readonly VectorIcon Gear = new("Gear", p =>
    {
        // Around folds the plane into eight equal sectors, so this single tooth at the top appears
        // eight times. It starts at 0.68 - 0.2 = 0.48, well inside the disc of 0.62, and leaves no
        // gap there.
        var tooth = Box(Around(p, 8), 0, 0.68f, 0.15f, 0.2f, 0.07f);
        return Cut(Join(tooth, Circle(p, 0, 0, 0.62f)), Circle(p, 0, 0, 0.26f));
    });

    public static readonly VectorIcon Lock = new("Lock", p =>
    {
        // The arc is the upper half circle; its ends at x = -0.34 and 0.34 are where the two
        // straight legs begin.
        var bow = Join(Arc(p, 0, 0.26f, 0.34f, 0.12f, 0, 180), Line(p, new(-0.34f, 0.26f), new(-0.34f, 0), 0.12f),
            Line(p, new(0.34f, 0.26f), new(0.34f, 0), 0.12f));
        var hole = Join(Circle(p, 0, -0.28f, 0.13f), Line(p, new(0, -0.3f), new(0, -0.5f), 0.07f));
        // The hole is cut from the body alone, before the bow is added. The body reaches up to
        // 0.08 and so covers the ends of the legs at 0.
        return Join(bow, Cut(Box(p, 0, -0.36f, 0.6f, 0.44f, 0.16f), hole));
    });

    /// <summary>The wheel of a ship or a winch, with eight handles.</summary>
    public static readonly VectorIcon Wheel = new("Wheel", p =>
    {
        var spoke = Line(Around(p, 8), new(0, 0), new(0, 0.84f), 0.075f);
        // The rim covers radii 0.42 to 0.62, and the spokes run on to 0.84 to form the handles.
        return Join(Join(MathF.Abs(Circle(p, 0, 0, 0.52f)) - 0.1f, spoke), Circle(p, 0, 0, 0.2f));
    });

    public static readonly VectorIcon Clock = new("Clock", p => Join(MathF.Abs(Circle(p, 0, 0, 0.7f)) - 0.13f,
        Path(p, 0.1f, new(0, 0.4f), new(0, -0.02f), new(0.28f, -0.2f))));

    public static readonly VectorIcon Sound = new("Sound", p =>
    {
        var horn = Join(Box(p, -0.62f, 0, 0.2f, 0.24f, 0.08f),
            Polygon(p, 0.08f, new(-0.5f, 0.16f), new(-0.08f, 0.52f), new(-0.08f, -0.52f), new(-0.5f, -0.16f)));
        return Join(horn, Arc(p, -0.02f, 0, 0.38f, 0.09f, -48, 48), Arc(p, -0.02f, 0, 0.72f, 0.09f, -48, 48));
    });

    public static readonly VectorIcon Music = new("Music", p =>
    {
        var heads = Join(Circle(p, -0.42f, -0.5f, 0.25f), Circle(p, 0.44f, -0.34f, 0.25f));
        var stems = Join(Line(p, new(-0.26f, -0.48f), new(-0.26f, 0.5f), 0.09f),
            Line(p, new(0.6f, -0.32f), new(0.6f, 0.66f), 0.09f));
        // The beam rises by 0.16 from left to right, just as the heads and stems do, so both notes
        // have the same height.
        return Join(heads, stems, Polygon(p, 0.08f, new(-0.26f, 0.54f), new(0.6f, 0.7f), new(0.6f, 0.46f),
            new(-0.26f, 0.3f)));
    });

    public static readonly VectorIcon Map = new("Map", p =>
    {
        var sheet = Polygon(p, 0.08f, new(-0.76f, 0.56f), new(-0.26f, 0.7f), new(0.26f, 0.5f), new(0.76f, 0.66f),
            new(0.76f, -0.56f), new(0.26f, -0.7f), new(-0.26f, -0.5f), new(-0.76f, -0.66f));
        // Each fold stops about 0.2 before the edges of the sheet, which keeps the three parts
        // joined.
        var folds = Join(Line(p, new(-0.26f, 0.5f), new(-0.26f, -0.32f), 0.05f),
            Line(p, new(0.26f, 0.32f), new(0.26f, -0.5f), 0.05f));
        return Cut(sheet, folds);
    });

    public static readonly VectorIcon Bag = new("Bag", p =>
    {
        var body = Join(Box(p, 0, -0.26f, 0.66f, 0.52f, 0.3f),
            Polygon(p, 0.1f, new(-0.3f, 0.3f), new(0.3f, 0.3f), new(0.5f, 0), new(-0.5f, 0)));
        // Only the outline of the pocket, 0.09 thick, is cut out; the body stays solid within it.
        var pocket = MathF.Abs(Box(p, 0, -0.36f, 0.32f, 0.2f, 0.1f)) - 0.045f;
        return Join(Cut(body, pocket), Arc(p, 0, 0.42f, 0.24f, 0.1f, 0, 180));
    });

    public static readonly VectorIcon Home = new("Home", p =>
    {
        var roof = Polygon(p, 0.12f, new(-0.7f, 0.06f), new(0, 0.68f), new(0.7f, 0.06f));
        var walls = Box(p, 0, -0.32f, 0.52f, 0.44f, 0.08f);
        // The door reaches down to -0.8, past the walls that end at -0.76, so it is open at the
        // bottom.
        return Cut(Join(roof, walls), Box(p, 0, -0.52f, 0.16f, 0.28f, 0.08f));
    });

    public static readonly VectorIcon Sword = new("Sword", p => Blade(Turn(p, -45)));

    public static readonly VectorIcon Swords = new("Swords", p =>
    {
        var front = Blade(Turn(p, -45));
        // The rear sword loses the front one grown by 0.1. That leaves a clear gap where they
        // cross, without which they would melt into one shape of a single colour.
        return Join(front, Cut(Blade(Turn(p, 45)), front - 0.1f));
    });

    public static readonly VectorIcon Hammer = new("Hammer", p =>
    {
        var turned = Turn(p, 40);
        return Join(Box(turned, 0, -0.22f, 0.12f, 0.66f, 0.1f), Box(turned, 0, 0.48f, 0.52f, 0.26f, 0.1f));
    });

    public static readonly VectorIcon Bolt = new("Bolt", p =>
        Polygon(p, 0.07f, new(0.18f, 0.8f), new(-0.5f, -0.1f), new(-0.06f, -0.1f),
        new(-0.2f, -0.8f), new(0.5f, 0.14f), new(0.08f, 0.14f)));

    public static readonly VectorIcon Heart = new("Heart", p =>
    {
        // Folds the left half onto the right, so one circle makes both lobes. The polygon below
        // takes the unfolded point because it already spans both sides.
        var half = new Vector2(MathF.Abs(p.X), p.Y);
        return Join(Circle(half, 0.34f, 0.24f, 0.38f),
            Polygon(p, 0.1f, new(-0.56f, 0.04f), new(0.56f, 0.04f), new(0, -0.62f)));
    });

    /// <summary>
    /// The handle starts about 0.57 from the centre of the ring, whose outer radius is 0.54; its
    /// thickness closes the gap.
    /// </summary>
    public static readonly VectorIcon Search = new("Search", p => Join(MathF.Abs(Circle(p, -0.16f, 0.16f, 0.42f)) - 0.12f,
        Line(p, new(0.24f, -0.24f), new(0.62f, -0.62f), 0.16f)));

    public static readonly VectorIcon Ticket = new("Ticket", p =>
    {
        const float star = 0.42f;
        var turned = Turn(p, 12);
        var card = Cut(Box(turned, 0, 0, 0.9f, 0.54f, 0.12f),
            Join(Circle(turned, -0.9f, 0, 0.17f), Circle(turned, 0.9f, 0, 0.17f)));
        // Dividing the point shrinks the star to 0.42 of its size, and multiplying the result
        // turns it back into a distance in the units of the card. Without that the edge of the
        // star would be off in scale against the rest.
        return Cut(card, FivePoints(turned / star) * star);
    });

    public static readonly VectorIcon Gift = new("Gift", p =>
    {
        var box = Join(Box(p, 0, -0.36f, 0.56f, 0.4f, 0.08f), Box(p, 0, 0.14f, 0.68f, 0.17f, 0.06f));
        var bow = Join(MathF.Abs(Circle(p, -0.24f, 0.5f, 0.17f)) - 0.08f,
            MathF.Abs(Circle(p, 0.24f, 0.5f, 0.17f)) - 0.08f);
        // The ribbon is cut from the box before the bow is added, so the loops stay whole.
        return Join(Cut(box, Line(p, new(0, 0.3f), new(0, -0.8f), 0.06f)), bow);
    });

    /// <summary>A monitor.</summary>
    public static readonly VectorIcon Screen = new("Screen", p => Join(
        Cut(Box(p, 0, 0.14f, 0.82f, 0.56f, 0.12f), Box(p, 0, 0.14f, 0.66f, 0.4f, 0.04f)),
        Box(p, 0, -0.56f, 0.1f, 0.16f, 0.02f), Box(p, 0, -0.74f, 0.4f, 0.08f, 0.06f)));

    public static readonly VectorIcon Flag = new("Flag", p => Join(Line(p, new(-0.5f, 0.74f), new(-0.5f, -0.8f), 0.1f),
        Polygon(p, 0.08f, new(-0.4f, 0.64f), new(0.66f, 0.4f), new(-0.4f, 0))));

    public static readonly VectorIcon People = new("People", p =>
    {
        // The second distance is negative above y = -0.72, so Common trims the round shoulders to
        // a straight lower edge.
        var front = Join(Circle(p, 0, 0.3f, 0.28f), Common(Circle(p, 0, -0.66f, 0.54f), -p.Y - 0.72f));
        // CopySign moves the circle to the side on which the point lies, so one figure is drawn at
        // both the left and the right.
        var back = Join(Circle(p, MathF.CopySign(0.56f, p.X), 0.1f, 0.2f),
            Common(Circle(p, MathF.CopySign(0.6f, p.X), -0.62f, 0.38f), -p.Y - 0.66f));
        // As with the swords, the front figure grown by 0.09 keeps a gap to those behind.
        return Join(front, Cut(back, front - 0.09f));
    });

    public static readonly VectorIcon Notice = new("Notice", p =>
        Join(Polygon(p, 0.12f, new(-0.08f, 0.6f), new(0.08f, 0.6f), new(0.03f, -0.06f), new(-0.03f, -0.06f)),
        Circle(p, 0, -0.54f, 0.18f)));

    /// <summary>
    /// At -60 degrees the arc ends near (0.17, 0.01), where the short line takes over towards the
    /// dot.
    /// </summary>
    public static readonly VectorIcon Help = new("Help", p =>
        Join(Join(Arc(p, 0, 0.3f, 0.34f, 0.14f, -60, 180), Line(p, new(0.14f, 0), new(0, -0.2f), 0.14f)),
        Circle(p, 0, -0.6f, 0.18f)));

    public static readonly VectorIcon Hand = new("Hand", p =>
    {
        var fingers = Join(Line(p, new(-0.16f, 0.66f), new(-0.16f, -0.1f), 0.15f),
            Line(p, new(0.12f, 0.12f), new(0.12f, -0.2f), 0.14f),
            Line(p, new(0.4f, 0.02f), new(0.4f, -0.3f), 0.13f));
        return Join(fingers, Line(p, new(-0.52f, 0), new(-0.24f, -0.34f), 0.13f),
            Box(p, 0.1f, -0.44f, 0.42f, 0.34f, 0.22f));
    });

    /// <summary>
    /// The outer circles and the box all end at y = -0.54, which gives the cloud a flat base.
    /// </summary>
    public static readonly VectorIcon Cloud = new("Cloud", p => Join(Join(Circle(p, -0.46f, -0.2f, 0.34f),
        Circle(p, 0.06f, 0.02f, 0.46f)), Join(Circle(p, 0.54f, -0.22f, 0.32f), Box(p, 0.04f, -0.38f, 0.76f, 0.16f, 0.16f))));

    public static readonly VectorIcon Disc = new("Disc", p => Circle(p, 0, 0, 0.9f));

    /// <summary>A scalloped disc for discounts.</summary>
    public static readonly VectorIcon Burst = new("Burst", p => Join(Circle(p, 0, 0, 0.76f),
        Circle(Around(p, 12), 0, 0.72f, 0.17f)));

    /// <summary>The tail of a speech bubble, pointing down.</summary>
    public static readonly VectorIcon Tail = new("Tail", p =>
        Polygon(p, 0.06f, new(-0.8f, 0.9f), new(0.8f, 0.9f), new(0, -0.6f)));

    public static readonly VectorIcon RibbonLeft = new("RibbonLeft", RibbonEnd);
    /// <summary>
    /// Negating x mirrors the left end, so a change to RibbonEnd applies to both.
    /// </summary>
    public static readonly VectorIcon RibbonRight = new("RibbonRight", p => RibbonEnd(new Vector2(-p.X, p.Y)));

    /// <summary>
    /// The last corner lies inwards at x = -0.45 and makes the notch; the right side is straight,
    /// to meet the ribbon.
    /// </summary>
    private static float RibbonEnd(Vector2 p) => Polygon(p, 0.06f, new(-0.9f, 0.8f), new(0.9f, 0.8f), new(0.9f, -0.8f),
        new(-0.9f, -0.8f), new(-0.45f, 0));

    /// <summary>
    /// One point of the star, repeated by Around. Its side corners lie on the borders of the sector
    /// (0.33 * tan 36° = 0.24), so neighbours meet there, and the corner at -0.1 lies beyond the
    /// centre so that no hole remains.
    /// </summary>
    private static float FivePoints(Vector2 p) =>
        Polygon(Around(p, 5), 0.1f, new(0, 0.82f), new(-0.24f, 0.33f), new(0, -0.1f), new(0.24f, 0.33f));

    /// <summary>
    /// The shaft ends at 0.5, short of the tip at 0.6, so that its end stays hidden in the head.
    /// </summary>
    private static float Arrow(Vector2 p) => Join(Line(p, new(-0.62f, 0), new(0.5f, 0), Stroke),
        Path(p, Stroke, new(0.06f, 0.5f), new(0.6f, 0), new(0.06f, -0.5f)));

    /// <summary>
    /// Stands upright from -0.89 to 0.84, nearly centred on the origin, so callers can turn it
    /// without moving it off the middle.
    /// </summary>
    private static float Blade(Vector2 p)
    {
        var blade = Polygon(p, 0.05f, new(-0.1f, -0.22f), new(-0.1f, 0.66f), new(0, 0.84f), new(0.1f, 0.66f),
            new(0.1f, -0.22f));
        return Join(Join(blade, Line(p, new(-0.3f, -0.3f), new(0.3f, -0.3f), 0.1f)),
            Line(p, new(0, -0.36f), new(0, -0.66f), 0.09f),
            Circle(p, 0, -0.76f, 0.13f));
    }
}
