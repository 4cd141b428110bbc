using System.Collections;

namespace Utils;

/// <summary>The rows of a table in its JSON format: { "list": [...] }.</summary>
public struct SerializableList<T>(List<T> list)
{
    public List<T> list = list;
}

/// <summary>An array as a value in a dictionary of a table, in its JSON format: { "array": [...] }.</summary>
public struct Array<T>(T[] array) : IEnumerable<T>
{
    public T[] array = array;

    public readonly int Length => array.Length;

    public readonly T this[int index]
    {
        get => array[index];
        set => array[index] = value;
    }

    public readonly Enumerable GetEnumerator() => new(array);

    readonly IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    readonly IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerable(T[] array) : IEnumerator<T>
    {
        private int _index = -1;

        public readonly T Current => array[_index];

        readonly object? IEnumerator.Current => Current;

        public bool MoveNext() => ++_index < array.Length;

        public void Reset() => _index = -1;

        public readonly void Dispose()
        {
        }
    }
}

public static class ArrayExtensions
{
    public static Array<T> ToSerializableArray<T>(this IEnumerable<T> sequence) => new([.. sequence]);
}
