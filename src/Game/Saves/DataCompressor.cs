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
        using var output = new MemoryStream();

        // The last bytes are only written when the stream is disposed.
        using (var deflate = new DeflateStream(output, CompressionLevel.Optimal))
            deflate.Write(bytes);
        return output.ToArray();
    }

    /// <exception cref="InvalidDataException">
    /// The data wasn't compressed like this, or its content is larger than allowed.
    /// </exception>
    public static byte[] UnZipByte2Byte(byte[] bytes, int maxBytes = int.MaxValue)
    {
        using var deflate = new DeflateStream(new MemoryStream(bytes), CompressionMode.Decompress);
        using var output = new MemoryStream();
        var buffer = new byte[16 << 10];
        while (true)
        {
            var count = deflate.Read(buffer);
            if (count == 0)
                return output.ToArray();

            // A few compressed bytes can expand to more than fits into the memory.
            if (output.Length + count > maxBytes)
                throw new InvalidDataException($"the decompressed data is larger than {maxBytes} bytes");

            output.Write(buffer, 0, count);
        }
    }

    public static string ZipStr2Str(string text) => Convert.ToBase64String(ZipByte2Byte(Encoding.UTF8.GetBytes(text)));

    public static string UnzipStr2Str(string text) =>
        Encoding.UTF8.GetString(UnZipByte2Byte(Convert.FromBase64String(text)));
}
