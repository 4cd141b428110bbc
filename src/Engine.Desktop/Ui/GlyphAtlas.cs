using System.Numerics;
using Engine.Logging;
using Engine.Ui;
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
    private readonly byte[] _pixels = new byte[Side * Side];
    private int _x;
    private int _y;
    private int _rowHeight;
    private int _dirtyFrom = Side;
    private int _dirtyTo;
    private bool _isFull;

    public GlyphAtlas(FontLibrary fonts)
    {
        _fonts = fonts;
        fixed (byte* pixels = _pixels)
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

    /// <summary>Brings new letters to the graphics card, and makes room if there was none.</summary>
    public void Upload()
    {
        if (_dirtyTo > _dirtyFrom)
        {
            fixed (byte* pixels = _pixels)
            {
                Rlgl.UpdateTexture(Texture, 0, _dirtyFrom, Side, _dirtyTo - _dirtyFrom,
                    PixelFormat.UncompressedGrayscale, pixels + _dirtyFrom * Side);
            }

            (_dirtyFrom, _dirtyTo) = (Side, 0);
        }

        if (!_isFull)
            return;
        // Begin again with what the next frame needs.
        Log.Info("[GlyphAtlas] full: it starts anew");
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
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                // The middle one of the bitmap's pixels stands for all of them.
                var distance = distances[(y * Shrink + Shrink / 2) * fullWidth + x * Shrink + Shrink / 2];
                Write(left + x, top + y, distance / Shrink);
            }
        }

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
        for (var y = 0; y < size; y++)
        {
            for (var x = 0; x < size; x++)
            {
                var point = new Vector2(x + 0.5f - size / 2f, size / 2f - y - 0.5f) * perPixel;
                Write(left + x, top + y, -sign.Distance(point) / perPixel);
            }
        }

        var half = new Vector2(size * perPixel / 2);
        return new Glyph(-half, half, new Vector2(left, top + size) / Side, new Vector2(left + size, top) / Side,
            Reach * perPixel);
    }

    private void Write(int x, int y, float distance) =>
        _pixels[y * Side + x] = (byte)Math.Clamp((distance / Reach + 1) * 127.5f, 0, 255);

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
        (_dirtyFrom, _dirtyTo) = (Math.Min(_dirtyFrom, top), Math.Max(_dirtyTo, top + height));
        return true;
    }
}
