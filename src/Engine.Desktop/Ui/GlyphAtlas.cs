using Engine.Ui.Painting;
using Raylib_cs;

namespace Engine.Desktop.Ui;

/// <summary>One texture with the distances of all letters and signs that have been needed so far.</summary>
internal sealed unsafe class GlyphAtlas : IGlyphSource, IDisposable
{
    public const int Side = 1536;

    /// <summary>How many pixels from the edge distances are known, to both sides: the widest outline.</summary>
    public const int Reach = 12;

    /// <summary>Pixels of the bitmap for one of the atlas.</summary>
    private const int Shrink = 3;

    private const int SignPixels = 72;

    private readonly FontLibrary _fonts;
    private readonly Dictionary<(string Font, int Character), Glyph?> _letters = [];
    private readonly Dictionary<Sign, Glyph> _signs = [];
    private int _x;
    private int _y;
    private int _rowHeight;
    private bool _isFull;

    public GlyphAtlas(FontLibrary fonts)
    {
        _fonts = fonts;
        // Without a graphics card textures are empty from the start.
        fixed (byte* pixels = GraphicsDriver.IsSoftware ? null : new byte[Side * Side])
            Texture = Rlgl.LoadTexture(pixels, Side, Side, PixelFormat.UncompressedGrayscale, 1);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
    }

    public uint Texture { get; }

    public bool TryGetGlyph(string font, int character, out Glyph glyph)
    {
        if (!_letters.TryGetValue((font, character), out var known))
            _letters.Add((font, character), known = MakeLetter(font, character));
        glyph = known ?? default;
        return known.HasValue;
    }

    public Glyph GetSign(Sign sign)
    {
        if (!_signs.TryGetValue(sign, out var glyph))
            _signs.Add(sign, glyph = MakeSign(sign));
        return glyph;
    }

    /// <summary>Makes room if there was none. What was found before no longer stands where it was.</summary>
    public void Tidy()
    {
        if (!_isFull)
            return;
        // Begin again with what the next frame needs.
        Log.Info("full: it starts anew");
        _letters.Clear();
        _signs.Clear();
        (_x, _y, _rowHeight, _isFull) = (0, 0, 0, false);
    }

    public void Dispose() => Rlgl.UnloadTexture(Texture);

    private Glyph? MakeLetter(string font, int character)
    {
        var file = _fonts.Get(font);
        if (file.Draw(character) is not { } bitmap)
            return null;
        const int rim = Reach * Shrink;
        var distances = DistanceField.FromBitmap(bitmap, rim);
        var fullWidth = bitmap.Width + rim * 2;
        var (width, height) = (fullWidth / Shrink, (bitmap.Height + rim * 2) / Shrink);
        if (!TryPlace(width, height, out var left, out var top))
            return null;
        // The middle one of the bitmap's pixels stands for all of them.
        Write(left, top, width, height,
            (x, y) => distances[(y * Shrink + Shrink / 2) * fullWidth + x * Shrink + Shrink / 2] / Shrink);
        const float em = (float)FontFile.EmPixels / Shrink;
        var corner = new Vector2((float)(bitmap.Left - rim) / Shrink / em,
            file.Line.Ascent - (float)(bitmap.Top - rim) / Shrink / em);
        return new Glyph(corner - new Vector2(0, height / em), corner + new Vector2(width / em, 0),
            new Vector2(left, top + height) / Side, new Vector2(left + width, top) / Side, Reach / em);
    }

    private Glyph MakeSign(Sign sign)
    {
        const int size = SignPixels + Reach * 2;
        const float perPixel = 2f / SignPixels;
        if (!TryPlace(size, size, out var left, out var top))
            return default;
        Write(left, top, size, size,
            (x, y) => -sign.Distance(new Vector2(x + 0.5f - size / 2f, size / 2f - y - 0.5f) * perPixel) / perPixel);
        var half = new Vector2(size * perPixel / 2);
        return new Glyph(-half, half, new Vector2(left, top + size) / Side, new Vector2(left + size, top) / Side,
            Reach * perPixel);
    }

    private void Write(int left, int top, int width, int height, Func<int, int, float> distance)
    {
        var pixels = new byte[width * height];
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = (byte)Math.Clamp((distance(i % width, i / width) / Reach + 1) * 127.5f, 0, 255);
        fixed (byte* data = pixels)
            Rlgl.UpdateTexture(Texture, left, top, width, height, PixelFormat.UncompressedGrayscale, data);
    }

    /// <summary>Finds room in rows, with a free line between neighbours.</summary>
    private bool TryPlace(int width, int height, out int left, out int top)
    {
        if (_x + width + 1 > Side)
            (_x, _y, _rowHeight) = (0, _y + _rowHeight, 0);
        (left, top) = (_x, _y);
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
