namespace Content.Screens;

/// <summary>
/// Clouds that pass over the screen once, and a picture that covers the screen behind them. The alpha value determines how
/// far they have moved.
/// </summary>
internal sealed class CloudFront : SceneComponent, IHasAlpha
{
    /// <summary>Distance from the centre of the clouds to their edges.</summary>
    private const float HalfWidth = 430;

    /// <summary>Width and height of the image of a cloud, in pixels.</summary>
    private const int PuffPixels = 96;

    /// <summary>Horizontal offset, vertical position as a fraction of the screen, and width.</summary>
    private static readonly (float X, float Y, float Size)[] Puffs =
    [
        (-60, 0, 620), (70, 0.13f, 560), (-90, 0.27f, 640), (60, 0.4f, 600), (-50, 0.54f, 660), (90, 0.68f, 560),
        (-70, 0.82f, 640), (40, 0.97f, 620),
    ];

    private readonly Image _picture = new() { CatchesPointer = false, KeepsShape = false };
    private readonly Box _window = new();
    private readonly Box _clouds = new();

    public CloudFront()
    {
        _window.And(new Mask { Fade = new Margins(0, Right: 160, 0, 0) }).With(_picture);
        foreach (var (x, y, size) in Puffs)
        {
            _clouds.With(new Image(Puff) { CatchesPointer = false, KeepsShape = false }.Sized(size, size * 0.8f)
                .At(new Vector2(0.5f, y), Side.Center, x, 0));
        }

        this.With(_window, _clouds);
    }

    public Picture? Picture
    {
        get => _picture.Picture;
        set => _picture.Picture = value;
    }

    public float Alpha
    {
        get;
        set
        {
            field = value;
            UpdatePositions();
        }
    }

    private static PixelPicture Puff => field ??= PaintPuff();

    private static PixelPicture PaintPuff()
    {
        var pixels = new uint[PuffPixels * PuffPixels];
        for (var i = 0; i < pixels.Length; i++)
        {
            var position = new Vector2(i % PuffPixels, i / PuffPixels) / (PuffPixels - 1) * 2 - Vector2.One;
            pixels[i] = GetPuffColor(position).ToRgba8();
        }

        return new PixelPicture(PuffPixels, PuffPixels, pixels);
    }

    /// <summary>Returns the colour of a point on overlapping soft circles, which are darker at the bottom.</summary>
    /// <param name="position">From -1 to 1, with the y axis pointing down.</param>
    private static Color GetPuffColor(Vector2 position)
    {
        const int circleCount = 9;

        // In radians. This angle between two circles spreads them evenly around the centre.
        const float goldenAngle = 2.4f;
        var transparency = 1f;
        for (var i = 0; i < circleCount; i++)
        {
            var (sin, cos) = MathF.SinCos(i * goldenAngle);
            var distance = Vector2.Distance(position, new Vector2(cos, sin) * 0.17f * MathF.Sqrt(i));
            transparency *= 1 - Eases.Smooth(Math.Clamp((0.46f - distance) / 0.3f, 0, 1));
        }

        var shade = Math.Clamp(0.2f + position.Y * 0.7f, 0, 1);
        return Color.Lerp(Color.White, Color.Hex("#C6DFF2"), shade).WithAlpha(1 - transparency);
    }

    private void UpdatePositions()
    {
        var width = this.RectOf().Width;
        var front = Alpha * (width + 2 * HalfWidth) - HalfWidth;
        _window.RectOf().Place(Vector2.Zero, Vector2.UnitY, Side.Left, Vector2.Zero,
            new Vector2(MathF.Max(0, front), 0));
        _picture.RectOf().Place(Vector2.Zero, Vector2.UnitY, Side.Left, Vector2.Zero, new Vector2(width, 0));
        _clouds.RectOf().Place(Vector2.Zero, Vector2.UnitY, Side.Center, new Vector2(front, 0), Vector2.Zero);
    }
}
