using R3;

namespace Dao;

public interface IByteConverter<T> where T : class
{
    /// <summary>Delivers the bytes, or an error, to whoever subscribes.</summary>
    Observable<byte[]> ToBytes(T obj);

    byte[] ToBytesImmediate(T obj);

    /// <summary>Null if the bytes can't be read.</summary>
    /// <param name="skipsFaults">Single values that make no sense are left out, where the whole would be lost.</param>
    T? FromBytes(byte[] bytes, bool skipsFaults = false);
}
