using System.IO.Compression;
using System.Text;

namespace Game.Saves;

/// <summary>
/// Compresses saved games for the network with DEFLATE, without a header. The methods for text also use base64.
/// </summary>
public static class DataCompressor
{
    public static byte[] ZipByte2Byte(byte[] bytes)
    {
        using var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal))
            deflate.Write(bytes);
        return packed.ToArray();
    }

    /// <exception cref="InvalidDataException">
    /// The data wasn't compressed like this, or its content is larger than allowed.
    /// </exception>
    public static byte[] UnZipByte2Byte(byte[] bytes, int max = int.MaxValue)
    {
        using var deflate = new DeflateStream(new MemoryStream(bytes), CompressionMode.Decompress);
        using var plain = new MemoryStream();
        var part = new byte[16 << 10];
        while (deflate.Read(part) is > 0 and var count)
        {
            // A few compressed bytes can expand to more than fits into the memory.
            if (plain.Length + count > max)
                throw new InvalidDataException($"the decompressed data is larger than {max} bytes");

            plain.Write(part, 0, count);
        }

        return plain.ToArray();
    }

    public static string ZipStr2Str(string text) => Convert.ToBase64String(ZipByte2Byte(Encoding.UTF8.GetBytes(text)));

    public static string UnzipStr2Str(string text) =>
        Encoding.UTF8.GetString(UnZipByte2Byte(Convert.FromBase64String(text)));
}
