using System.Buffers.Binary;
using System.Text;
using Engine.Ui.Texts;
using Raylib_cs;

namespace Engine.Desktop.Ui;

/// <summary>A letter as greyscale pixels. Its top is measured downwards from the ascent line.</summary>
internal readonly record struct LetterBitmap(byte[] Pixels, int Width, int Height, int Left, int Top);

/// <summary>A font whose letters are drawn by the processor, so they can be measured and drawn without a window.</summary>
internal sealed unsafe class FontFile
{
    /// <summary>Size of an em in the bitmaps from which the atlas is made, in pixels.</summary>
    public const int EmPixels = 144;

    private readonly byte[] _data;
    private readonly int _pixelHeight;

    /// <summary>Widths of letters, in ems; -1 for those that the font lacks.</summary>
    private readonly Dictionary<int, float> _advances = [];

    public FontFile(byte[] data)
    {
        _data = data;

        // The offsets are defined by the OpenType format.
        float unitsPerEm = ReadInt16("head", 18);
        var ascent = ReadInt16("hhea", 4);
        var descent = ReadInt16("hhea", 6);
        var capitalHeight = ReadInt16("OS/2", 88);

        // The library expects the height from descent to ascent instead of the size of an em.
        _pixelHeight = (int)MathF.Round(EmPixels * (ascent - descent) / unitsPerEm);
        Line = new FontLine(ascent / unitsPerEm, -descent / unitsPerEm, capitalHeight / unitsPerEm);
    }

    public FontLine Line { get; }

    public bool TryGetAdvance(int character, out float advance)
    {
        if (_advances.TryGetValue(character, out advance))
            return advance >= 0;

        // A letter that is missing in the font has neither pixels nor a width.
        var letter = Load(character);
        var isMissing = letter->Image.Data is null && letter->AdvanceX == 0;
        advance = isMissing ? -1 : letter->AdvanceX / (float)EmPixels;
        Raylib.UnloadFontData(letter, 1);
        _advances.Add(character, advance);
        return advance >= 0;
    }

    public LetterBitmap? Draw(int character)
    {
        var letter = Load(character);
        var image = letter->Image;
        LetterBitmap? bitmap = null;
        if (image.Data is not null && character > ' ' && character != '\u00A0')
        {
            var pixels = new Span<byte>(image.Data, image.Width * image.Height).ToArray();
            bitmap = new LetterBitmap(pixels, image.Width, image.Height, letter->OffsetX, letter->OffsetY);
        }

        Raylib.UnloadFontData(letter, 1);
        return bitmap;
    }

    private GlyphInfo* Load(int character)
    {
        fixed (byte* data = _data)
            return Raylib.LoadFontData(data, _data.Length, _pixelHeight, &character, 1, FontType.Default);
    }

    /// <summary>Reads a 16-bit number from one of the font's tables.</summary>
    private short ReadInt16(string table, int offset)
    {
        // The file begins with the number of its tables and a list of them. Each entry contains a table's name, checksum,
        // position and length.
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
