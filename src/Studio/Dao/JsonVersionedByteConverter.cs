using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using R3;

namespace Dao;

/// <summary>Converts an object to JSON and back. Objects with <see cref="IToJson"/> write themselves.</summary>
public class JsonVersionedByteConverter<T> : IByteConverter<T> where T : class
{
    /// <summary>
    /// An encoding that throws if a character is damaged. By default it would be replaced, and the save could have a wrong id.
    /// </summary>
    private static readonly UTF8Encoding StrictEncoding = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    [Inject]
    private readonly JsonSerializerSettings _jsonSerializerSettings = null!;

    public Observable<byte[]> ToBytes(T obj) => Observable.Return(ToBytesImmediate(obj));

    public byte[] ToBytesImmediate(T obj) => Encoding.UTF8.GetBytes(
        obj is IToJson writer ? writer.ToJson() : JsonConvert.SerializeObject(obj, _jsonSerializerSettings));

    public T? FromBytes(byte[] bytes, bool skipsFaults = false)
    {
        try
        {
            var text = StrictEncoding.GetString(bytes);

            // A failing disk can leave zero bytes. The parser accepts them like spaces or letters, so the data that was
            // there would be lost unnoticed.
            if (!skipsFaults)
                return text.Contains('\0') ? null : JsonConvert.DeserializeObject<T>(text, _jsonSerializerSettings);

            // The text must still be valid JSON. Only invalid values are skipped.
            var serializer = JsonSerializer.Create(_jsonSerializerSettings);
            serializer.Error += static (_, error) => error.ErrorContext.Handled = true;
            return JObject.Parse(text).ToObject<T>(serializer);
        }
        catch (Exception exception) when (exception is JsonException or ArgumentException or FormatException
            or OverflowException or InvalidCastException)
        {
            return null;
        }
    }
}
