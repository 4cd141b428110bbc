using System.Security.Cryptography;
using System.Text;

namespace Dao;

/// <summary>
/// Adds a checksum to a JSON object, as its last member. A failing disk can change a name or number so that it is still
/// valid JSON, which would go unnoticed without it. Other JSON readers ignore this member. Text without a checksum is
/// accepted, so remove it when you edit a file.
/// </summary>
public static class JsonSum
{
    private const int Size = 8;

    private static readonly int Length = Member([]).Length;

    public static byte[] Add(byte[] json) =>
        json is [(byte)'{', _, .., (byte)'}'] ? [.. json[..^1], .. Member(json[..^1])] : json;

    /// <summary>Removes the checksum.</summary>
    /// <returns>False if the text has changed since it was written.</returns>
    public static bool Take(ref byte[] json)
    {
        if (json.Length < Length || !json.AsSpan(^Length..).StartsWith(",\"Sum\":\""u8))
            return true;

        var text = json[..^Length];
        var member = json[^Length..];
        json = [.. text, (byte)'}'];
        return member.SequenceEqual(Member(text));
    }

    private static byte[] Member(byte[] text) =>
        Encoding.ASCII.GetBytes($",\"Sum\":\"{Convert.ToHexString(SHA256.HashData(text), 0, Size)}\"}}");
}
