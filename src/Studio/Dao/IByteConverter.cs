using R3;

namespace Dao;

public interface IByteConverter<T> where T : class
{
    /// <summary>Converts the object to bytes. Subscribers receive these or an error.</summary>
    Observable<byte[]> ToBytes(T obj);

    byte[] ToBytesImmediate(T obj);

    /// <summary>Returns null if the bytes can't be read.</summary>
    /// <param name="skipsFaults">
    /// Whether to skip invalid values. Otherwise, a single one makes the whole object unreadable.
    /// </param>
    T? FromBytes(byte[] bytes, bool skipsFaults = false);
}
