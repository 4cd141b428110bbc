using System.Buffers.Binary;
using System.Text;
using Engine.Ui.Texts;
using Raylib_cs;

namespace Engine.Desktop.Ui;

/// <summary>A letter as grey pixels. Its top is counted down from the ascent line.</summary>
internal readonly record struct LetterBitmap(byte[] Pixels, int Width, int Height, int Left, int Top);

/// <summary>One font, drawn on the processor: neither its sizes nor its letters need a window.</summary>
internal sealed unsafe class FontFile
{
    /// <summary>Pixels of an em in the bitmaps that the atlas is made from.</summary>
    public const int EmPixels = 144;

    private readonly byte[] _data;
    private readonly int _pixelHeight;
    private readonly Dictionary<int, float> _advances = [];

    public FontFile(byte[] data)
    {
        _data = data;
        float perEm = Short("head", 18);
        var (ascent, descent) = (Short("hhea", 4), Short("hhea", 6));
        // The library counts the height from the lowest to the highest stroke.
        _pixelHeight = (int)MathF.Round(EmPixels * (ascent - descent) / perEm);
        Line = new FontLine(ascent / perEm, -descent / perEm, Short("OS/2", 88) / perEm);
    }

    public FontLine Line { get; }

    public bool TryGetAdvance(int character, out float advance)
    {
        if (!_advances.TryGetValue(character, out advance))
        {
            var letter = Load(character);
            // A letter that the font lacks has neither pixels nor width.
            advance = letter->Image.Data is null && letter->AdvanceX == 0 ? -1 : letter->AdvanceX / (float)EmPixels;
            Raylib.UnloadFontData(letter, 1);
            _advances.Add(character, advance);
        }

        return advance >= 0;
    }

    public LetterBitmap? Draw(int character)
    {
        var letter = Load(character);
        var image = letter->Image;
        LetterBitmap? bitmap = null;
        if (image.Data is not null && character > ' ' && character != '\u00A0')
        {
            bitmap = new LetterBitmap(new Span<byte>(image.Data, image.Width * image.Height).ToArray(), image.Width,
                image.Height, letter->OffsetX, letter->OffsetY);
        }

        Raylib.UnloadFontData(letter, 1);
        return bitmap;
    }

    private GlyphInfo* Load(int character)
    {
        fixed (byte* data = _data)
            return Raylib.LoadFontData(data, _data.Length, _pixelHeight, &character, 1, FontType.Default);
    }

    /// <summary>A number from one of the font's tables.</summary>
    private short Short(string table, int offset)
    {
        var count = BinaryPrimitives.ReadUInt16BigEndian(_data.AsSpan(4));
        for (var i = 0; i < count; i++)
        {
            var entry = _data.AsSpan(12 + i * 16, 16);
            if (Encoding.ASCII.GetString(entry[..4]) == table)
            {
                var start = (int)BinaryPrimitives.ReadUInt32BigEndian(entry[8..]);
                return BinaryPrimitives.ReadInt16BigEndian(_data.AsSpan(start + offset));
            }
        }

        throw new InvalidDataException($"[FontFile] the font has no table '{table}'");
    }
}
