using Engine.Ui.Painting;
using Raylib_cs;

namespace Engine.Desktop.Ui;

/// <summary>A texture with the distance fields of all letters and icons that have been used.</summary>
internal sealed unsafe class GlyphAtlas : IGlyphSource, IDisposable
{
    public const int Side = 1536;

    /// <summary>
    /// Largest distance from an edge that is stored, inside and outside, in pixels of the atlas. Limits the width of
    /// outlines.
    /// </summary>
    public const int MaxDistance = 12;

    /// <summary>Pixels of a letter's bitmap, in each direction, for one pixel of the atlas.</summary>
    private const int Scale = 3;

    private const int IconPixels = 72;

    private readonly FontLibrary _fonts;
    private readonly Dictionary<(string Font, int Character), Glyph?> _letters = [];
    private readonly Dictionary<VectorIcon, Glyph> _icons = [];

    // The next free position.
    private int _x;
    private int _y;

    private int _rowHeight;
    private bool _isFull;

    public GlyphAtlas(FontLibrary fonts)
    {
        _fonts = fonts;

        // Software renderers clear new textures by themselves.
        fixed (byte* pixels = GraphicsDriver.IsSoftware ? null : new byte[Side * Side])
            Texture = Rlgl.LoadTexture(pixels, Side, Side, PixelFormat.UncompressedGrayscale, 1);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
    }

    public uint Texture { get; }

    public bool TryGetGlyph(string font, int character, out Glyph glyph)
    {
        if (!_letters.TryGetValue((font, character), out var letter))
        {
            letter = MakeLetter(font, character);
            _letters.Add((font, character), letter);
        }

        glyph = letter ?? default;
        return letter.HasValue;
    }

    public Glyph GetIcon(VectorIcon icon)
    {
        if (_icons.TryGetValue(icon, out var glyph))
            return glyph;

        glyph = MakeIcon(icon);
        _icons.Add(icon, glyph);
        return glyph;
    }

    /// <summary>Empties the atlas if it has run out of space. Glyphs that were returned before are invalid then.</summary>
    public void Tidy()
    {
        if (!_isFull)
            return;

        // The next frame adds the glyphs that it needs.
        Log.Info("the atlas was full and has been emptied");
        _letters.Clear();
        _icons.Clear();
        _x = 0;
        _y = 0;
        _rowHeight = 0;
        _isFull = false;
    }

    public void Dispose() => Rlgl.UnloadTexture(Texture);

    private Glyph? MakeLetter(string font, int character)
    {
        var file = _fonts.Get(font);
        if (file.Draw(character) is not { } bitmap)
            return null;

        const int margin = MaxDistance * Scale;
        var distances = DistanceField.FromBitmap(bitmap, margin);
        var fullWidth = bitmap.Width + margin * 2;
        var width = fullWidth / Scale;
        var height = (bitmap.Height + margin * 2) / Scale;
        if (!TryFindSpace(width, height, out var left, out var top))
            return null;

        Write(left, top, width, height, DistanceAt);

        // The position on the line, in ems.
        const float emPixels = (float)FontFile.EmPixels / Scale;
        var topLeft = new Vector2((float)(bitmap.Left - margin) / Scale / emPixels,
            file.Line.Ascent - (float)(bitmap.Top - margin) / Scale / emPixels);
        var bottomLeft = topLeft - new Vector2(0, height / emPixels);
        var topRight = topLeft + new Vector2(width / emPixels, 0);
        var (textureMin, textureMax) = GetTextureCorners(left, top, width, height);
        return new Glyph(bottomLeft, topRight, textureMin, textureMax, MaxDistance / emPixels);

        // Each pixel is the middle one of its block in the bitmap.
        float DistanceAt(int x, int y)
        {
            var row = y * Scale + Scale / 2;
            var column = x * Scale + Scale / 2;
            return distances[row * fullWidth + column] / Scale;
        }
    }

    private Glyph MakeIcon(VectorIcon icon)
    {
        const int size = IconPixels + MaxDistance * 2;
        const float unitsPerPixel = 2f / IconPixels;
        if (!TryFindSpace(size, size, out var left, out var top))
            return default;

        Write(left, top, size, size, DistanceAt);
        var halfSize = new Vector2(size * unitsPerPixel / 2);
        var (textureMin, textureMax) = GetTextureCorners(left, top, size, size);
        return new Glyph(-halfSize, halfSize, textureMin, textureMax, MaxDistance * unitsPerPixel);

        float DistanceAt(int x, int y)
        {
            var fromMiddle = new Vector2(x + 0.5f - size / 2f, size / 2f - y - 0.5f);
            return -icon.Distance(fromMiddle * unitsPerPixel) / unitsPerPixel;
        }
    }

    /// <summary>Returns the lower left and the upper right corner of a glyph, as fractions of the atlas.</summary>
    private static (Vector2 Min, Vector2 Max) GetTextureCorners(int left, int top, int width, int height) =>
        (new Vector2(left, top + height) / Side, new Vector2(left + width, top) / Side);

    /// <param name="distance">
    /// Returns the distance between a pixel and the edge of the glyph, in pixels of the atlas. Positive inside.
    /// </param>
    private void Write(int left, int top, int width, int height, Func<int, int, float> distance)
    {
        var pixels = new byte[width * height];
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = (byte)Math.Clamp((distance(i % width, i / width) / MaxDistance + 1) * 127.5f, 0, 255);

        fixed (byte* data = pixels)
            Rlgl.UpdateTexture(Texture, left, top, width, height, PixelFormat.UncompressedGrayscale, data);
    }

    /// <summary>Finds free space. Glyphs are placed in rows, with a free pixel between neighbours.</summary>
    private bool TryFindSpace(int width, int height, out int left, out int top)
    {
        if (_x + width + 1 > Side)
        {
            _x = 0;
            _y += _rowHeight;
            _rowHeight = 0;
        }

        left = _x;
        top = _y;
        if (_y + height + 1 > Side)
        {
            _isFull = true;
            return false;
        }

        _x += width + 1;
        _rowHeight = Math.Max(_rowHeight, height + 1);
        return true;
    }
}
