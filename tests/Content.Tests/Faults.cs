namespace Content.Tests;

internal static class Faults
{
    /// <summary>Says all of them: an assertion about a list would cut it short, and each line of it.</summary>
    public static void None(IEnumerable<string?> faults)
    {
        if (faults.ToArray() is { Length: > 0 } all)
            Assert.Fail('\n' + string.Join('\n', all));
    }
}
