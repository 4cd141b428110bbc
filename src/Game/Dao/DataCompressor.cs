/*
 * Converts bytes and strings to raw DEFLATE and back. The string methods wrap the byte methods
 * with UTF-8 and base64, so text must be unpacked with the string method.
 */
using System.IO.Compression;
using System.Text;

namespace Game.Dao;

/// <summary>Packs saved games for the network: raw DEFLATE, and base64 where text is wanted.</summary>
public static class DataCompressor
{
    public static byte[] ZipByte2Byte(byte[] bytes)
    {
        using var packed = new MemoryStream();
        // The inner block disposes the stream before ToArray, because DEFLATE writes its last
        // block only then; reading earlier would give truncated data.
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal))
            deflate.Write(bytes);
        return packed.ToArray();
    }

    public static byte[] UnZipByte2Byte(byte[] bytes)
    {
        using var deflate = new DeflateStream(new MemoryStream(bytes), CompressionMode.Decompress);
        using var plain = new MemoryStream();
        deflate.CopyTo(plain);
        return plain.ToArray();
    }

    public static string ZipStr2Str(string text) => Convert.ToBase64String(ZipByte2Byte(Encoding.UTF8.GetBytes(text)));

    public static string UnzipStr2Str(string text) =>
        Encoding.UTF8.GetString(UnZipByte2Byte(Convert.FromBase64String(text)));
}
