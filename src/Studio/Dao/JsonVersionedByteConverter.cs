using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using R3;

namespace Dao;

/// <summary>Turns an object into JSON text and back. An object that can write itself does so.</summary>
public class JsonVersionedByteConverter<T> : IByteConverter<T> where T : class
{
    // A bit that flipped inside a letter makes the text unreadable, rather than a save with a wrong id in it.
    private static readonly UTF8Encoding Strict = new(false, throwOnInvalidBytes: true);

    [Inject]
    private readonly JsonSerializerSettings _jsonSerializerSettings = null!;

    public Observable<byte[]> ToBytes(T obj) => Observable.Return(ToBytesImmediate(obj));

    public byte[] ToBytesImmediate(T obj) => Encoding.UTF8.GetBytes(
        obj is IToJson writer ? writer.ToJson() : JsonConvert.SerializeObject(obj, _jsonSerializerSettings));

    public T? FromBytes(byte[] bytes, bool skipsFaults = false)
    {
        try
        {
            var text = Strict.GetString(bytes);
            // The parser takes zeros, as a failing disk leaves them, for spaces or letters, and would lose what they cover.
            if (!skipsFaults)
                return text.Contains('\0') ? null : JsonConvert.DeserializeObject<T>(text, _jsonSerializerSettings);
            // The text has to be whole: only what it says may be wrong.
            var serializer = JsonSerializer.Create(_jsonSerializerSettings);
            serializer.Error += static (_, fault) => fault.ErrorContext.Handled = true;
            return JObject.Parse(text).ToObject<T>(serializer);
        }
        catch (Exception exception) when (exception is JsonException or ArgumentException or FormatException
            or OverflowException or InvalidCastException)
        {
            return null;
        }
    }
}
