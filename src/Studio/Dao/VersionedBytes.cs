using System.Buffers.Binary;

namespace Dao;

/// <summary>
/// Data and the version of the application that wrote it. A file contains the major, minor and build number and the length
/// as 32-bit little-endian integers, followed by the data.
/// </summary>
public sealed class VersionedBytes(Version version, byte[] data)
{
    private const int HeaderSize = 16;

    public Version Version { get; set; } = version;

    public byte[] Data { get; set; } = data;

    public static byte[] ConvertToBytes(VersionedBytes record)
    {
        var bytes = new byte[HeaderSize + record.Data.Length];
        var version = record.Version;

        // If a version only has two numbers, its build is -1, which would make the file unreadable.
        ReadOnlySpan<int> header = [version.Major, version.Minor, Math.Max(version.Build, 0), record.Data.Length];
        for (var i = 0; i < header.Length; i++)
            BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(i * 4), header[i]);
        record.Data.CopyTo(bytes, HeaderSize);
        return bytes;
    }

    /// <summary>Returns null if the header is invalid. If the end of the data is missing, the rest is returned.</summary>
    public static VersionedBytes? ConvertFromBytes(ReadOnlySpan<byte> bytes)
    {
        if (bytes.Length < HeaderSize)
            return null;

        Span<int> header = stackalloc int[4];
        for (var i = 0; i < header.Length; i++)
        {
            header[i] = BinaryPrimitives.ReadInt32LittleEndian(bytes[(i * 4)..]);
            if (header[i] < 0)
                return null;
        }

        var version = new Version(header[0], header[1], header[2]);
        var dataLength = Math.Min(header[3], bytes.Length - HeaderSize);
        return new VersionedBytes(version, bytes.Slice(HeaderSize, dataLength).ToArray());
    }
}
