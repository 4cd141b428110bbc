// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Game.Buffs;
using Game.Entities;

/// <summary>
/// An index is both the slot of a component in an entity and its position in the two arrays, so
/// constants and arrays have to keep the same order.
/// </summary>
public static class AttributeComponentsLookup
{
    public const int AttributeDestroyedListener = 0;
    public const int ObjectDamage = 1;
    public const int Player = 2;
    public const int Destroyed = 3;

    /// <summary>
    /// Equals the length of both arrays: indices 0 to 3 make 4.
    /// </summary>
    public const int TotalComponents = 4;

    public static readonly string[] ComponentNames =
    [
        "AttributeDestroyedListener",
        "ObjectDamage",
        "Player",
        "Destroyed",
    ];

    public static readonly Type[] ComponentTypes =
    [
        typeof(AttributeDestroyedListenerComponent),
        typeof(ObjectDamageComponent),
        typeof(PlayerComponent),
        typeof(DestroyedComponent),
    ];

    /// <summary>
    /// Has to stay below ComponentTypes, because static initializers run from top to bottom.
    /// PlayerComponent, for example, maps to 2. A type listed twice would make ToDictionary throw.
    /// </summary>
    public static readonly Dictionary<Type, int> ComponentTypeToIndex =
        ComponentTypes.Index().ToDictionary(entry => entry.Item, entry => entry.Index);

    /// <returns>-1 if the class is no component of this context.</returns>
    public static int GetComponentIndex(Type type) => ComponentTypeToIndex.GetValueOrDefault(type, -1);

    /// <inheritdoc cref="GetComponentIndex(Type)"/>
    public static int GetComponentIndex(object component) => GetComponentIndex(component.GetType());
}
