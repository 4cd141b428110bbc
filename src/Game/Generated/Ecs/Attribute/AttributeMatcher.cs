// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;

/// <summary>
/// Names the conditions by which groups of attribute entities are chosen, such as the group of
/// destroyed ones in the cleanup system.
/// </summary>
public static class AttributeMatcher
{
    /// <summary>
    /// Made once by the initializer, so each read returns the same matcher. The same goes for the
    /// three below.
    /// </summary>
    public static Matcher<AttributeEntity> AttributeDestroyedListener { get; } = Of(AttributeComponentsLookup.AttributeDestroyedListener);

    public static Matcher<AttributeEntity> Destroyed { get; } = Of(AttributeComponentsLookup.Destroyed);

    public static Matcher<AttributeEntity> ObjectDamage { get; } = Of(AttributeComponentsLookup.ObjectDamage);

    public static Matcher<AttributeEntity> Player { get; } = Of(AttributeComponentsLookup.Player);

    /// <summary>
    /// Takes indices of AttributeComponentsLookup: 1 and 2 ask for entities with both ObjectDamage
    /// and Player.
    /// </summary>
    public static Matcher<AttributeEntity> AllOf(params int[] indices) => Matcher<AttributeEntity>.All(indices);

    public static Matcher<AttributeEntity> AllOf(params Matcher<AttributeEntity>[] matchers) => Matcher<AttributeEntity>.All(matchers);

    public static Matcher<AttributeEntity> AnyOf(params int[] indices) => Matcher<AttributeEntity>.Any(indices);

    public static Matcher<AttributeEntity> AnyOf(params Matcher<AttributeEntity>[] matchers) => Matcher<AttributeEntity>.Any(matchers);

    /// <summary>
    /// Adds the component names to the index.
    /// </summary>
    private static Matcher<AttributeEntity> Of(int index) => Matcher<AttributeEntity>.Of(index, AttributeComponentsLookup.ComponentNames);
}
