namespace Engine.Loop;

/// <summary>
/// Work that is shared out to all cores. The runtime's own queries for that would be compiled first, which the start of
/// a game has no time for.
/// </summary>
public static class AllCores
{
    /// <returns>What is made of each thing, in their order.</returns>
    public static TMade[] Make<T, TMade>(IReadOnlyList<T> things, Func<T, TMade> make)
    {
        var made = new TMade[things.Count];
        Parallel.For(0, made.Length, i => made[i] = make(things[i]));
        return made;
    }
}
