using System.Runtime.InteropServices;

namespace Brenmoor.Zindle.Library.Runtime.Native;

public static class NativeUtils
{
    /// <summary>Returns the memory of the list itself. It is no longer valid after elements were added.</summary>
    public static Span<T> AsSpan<T>(this List<T> list) => CollectionsMarshal.AsSpan(list);
}
