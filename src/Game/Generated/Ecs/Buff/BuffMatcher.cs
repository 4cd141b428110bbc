// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;

/// <summary>
/// Builds the matchers that select buff entities by component. The single-component properties are
/// created once through Of, when the class is initialised, so repeated reads return the same
/// object; AllOf and AnyOf forward to Matcher and build a combination on each call.
/// </summary>
public static class BuffMatcher
{
    public static Matcher<BuffEntity> AnyAppliedListener { get; } = Of(BuffComponentsLookup.AnyAppliedListener);

    public static Matcher<BuffEntity> Applied { get; } = Of(BuffComponentsLookup.Applied);

    public static Matcher<BuffEntity> BuffDestroyedListener { get; } = Of(BuffComponentsLookup.BuffDestroyedListener);

    public static Matcher<BuffEntity> BuffType { get; } = Of(BuffComponentsLookup.BuffType);

    public static Matcher<BuffEntity> Destroyed { get; } = Of(BuffComponentsLookup.Destroyed);

    public static Matcher<BuffEntity> Duration { get; } = Of(BuffComponentsLookup.Duration);

    public static Matcher<BuffEntity> DurationListener { get; } = Of(BuffComponentsLookup.DurationListener);

    public static Matcher<BuffEntity> Loaded { get; } = Of(BuffComponentsLookup.Loaded);

    public static Matcher<BuffEntity> Singleton { get; } = Of(BuffComponentsLookup.Singleton);

    public static Matcher<BuffEntity> Vfx { get; } = Of(BuffComponentsLookup.Vfx);

    public static Matcher<BuffEntity> WaitVfx { get; } = Of(BuffComponentsLookup.WaitVfx);

    /// <summary>
    /// Expects indices from BuffComponentsLookup. An index from another context is also an int, so
    /// it would compile and select the wrong component.
    /// </summary>
    public static Matcher<BuffEntity> AllOf(params int[] indices) => Matcher<BuffEntity>.All(indices);

    public static Matcher<BuffEntity> AllOf(params Matcher<BuffEntity>[] matchers) => Matcher<BuffEntity>.All(matchers);

    public static Matcher<BuffEntity> AnyOf(params int[] indices) => Matcher<BuffEntity>.Any(indices);

    public static Matcher<BuffEntity> AnyOf(params Matcher<BuffEntity>[] matchers) => Matcher<BuffEntity>.Any(matchers);

    /// <summary>
    /// Hands over the name table with the index, so the matcher can refer to its component by name.
    /// </summary>
    private static Matcher<BuffEntity> Of(int index) => Matcher<BuffEntity>.Of(index, BuffComponentsLookup.ComponentNames);
}
