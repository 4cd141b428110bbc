using System.Security.Cryptography;
using System.Text;

namespace Dao;

/// <summary>
/// Adds a checksum to a JSON object, as its last member. A failing disk can change a name or number so that it is still
/// valid JSON, which would go unnoticed without a checksum. Other JSON readers ignore this member. Text without a checksum
/// is accepted, so remove it when you edit a file.
/// </summary>
public static class JsonChecksum
{
    private const int HashBytes = 8;

    private static readonly int MemberLength = CreateMember([]).Length;

    public static byte[] Add(byte[] json) =>
        json is [(byte)'{', _, .., (byte)'}'] ? [.. json[..^1], .. CreateMember(json[..^1])] : json;

    /// <summary>Removes the checksum.</summary>
    /// <returns>False if the text has changed since it was written.</returns>
    public static bool RemoveAndVerify(ref byte[] json)
    {
        if (json.Length < MemberLength || !json.AsSpan(^MemberLength..).StartsWith(",\"Sum\":\""u8))
            return true;

        var text = json[..^MemberLength];
        var member = json[^MemberLength..];
        json = [.. text, (byte)'}'];
        return member.SequenceEqual(CreateMember(text));
    }

    private static byte[] CreateMember(byte[] text) =>
        Encoding.ASCII.GetBytes($",\"Sum\":\"{Convert.ToHexString(SHA256.HashData(text), 0, HashBytes)}\"}}");
}
