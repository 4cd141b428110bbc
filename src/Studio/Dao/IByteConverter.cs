namespace Dao;

public interface IByteConverter<T> where T : class
{
    byte[] ToBytesImmediate(T obj);

    /// <summary>Null if the bytes can't be read.</summary>
    /// <param name="skipsFaults">Single values that make no sense are left out, where the whole would be lost.</param>
    T? FromBytes(byte[] bytes, bool skipsFaults = false);
}
