namespace Content.Tests;

internal static class Faults
{
    /// <summary>Lists all faults in full. An assertion about a list would cut off the list and its lines.</summary>
    public static void None(IEnumerable<string?> faults)
    {
        if (faults.ToArray() is { Length: > 0 } all)
            Assert.Fail('\n' + string.Join('\n', all));
    }
}
