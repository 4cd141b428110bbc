using System.Security.Cryptography;
using System.Text;

namespace Dao;

/// <summary>
/// A sum of a JSON object, as its last member: a name or a number that a failing disk has changed can still be read, and would
/// pass for what was written. Other readers pass over it. A text without it is taken as it is, so who edits one takes it out.
/// </summary>
public static class JsonSum
{
    private const int Size = 8;

    private static readonly int Length = Member([]).Length;

    public static byte[] Add(byte[] json) =>
        json is [(byte)'{', _, .., (byte)'}'] ? [.. json[..^1], .. Member(json[..^1])] : json;

    /// <summary>Takes the sum out again.</summary>
    /// <returns>False if the text isn't the one that was written.</returns>
    public static bool Take(ref byte[] json)
    {
        if (json.Length < Length || !json.AsSpan(^Length..).StartsWith(",\"Sum\":\""u8))
            return true;
        var (text, member) = (json[..^Length], json[^Length..]);
        json = [.. text, (byte)'}'];
        return member.SequenceEqual(Member(text));
    }

    private static byte[] Member(byte[] text) =>
        Encoding.ASCII.GetBytes($",\"Sum\":\"{Convert.ToHexString(SHA256.HashData(text), 0, Size)}\"}}");
}
