using System.Runtime.InteropServices;

namespace Brenmoor.Zindle.Library.Runtime.Native;

public static class NativeUtils
{
    /// <summary>The list's own storage. Adding to the list may leave the view behind.</summary>
    public static Span<T> AsSpan<T>(this List<T> list) => CollectionsMarshal.AsSpan(list);
}
