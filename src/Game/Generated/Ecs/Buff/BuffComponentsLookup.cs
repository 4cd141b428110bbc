// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Game.Buffs;
using Game.Entities;

/// <summary>
/// Numbers the components of buff entities. These indices only hold within this context: Destroyed
/// is 10 here but 3 in AttributeComponentsLookup, so an index must not be used with entities of
/// another context.
/// </summary>
public static class BuffComponentsLookup
{
    public const int AnyAppliedListener = 0;
    public const int BuffDestroyedListener = 1;
    public const int DurationListener = 2;
    public const int BuffType = 3;
    public const int Duration = 4;
    public const int Applied = 5;
    public const int Singleton = 6;
    public const int WaitVfx = 7;
    public const int Vfx = 8;
    public const int Loaded = 9;
    public const int Destroyed = 10;

    /// <summary>
    /// One more than the highest index, and the length of both arrays below.
    /// </summary>
    public const int TotalComponents = 11;

    /// <summary>
    /// Position is meaning here: the name at position 4 has to be Duration, because that constant
    /// is 4.
    /// </summary>
    public static readonly string[] ComponentNames =
    [
        "AnyAppliedListener",
        "BuffDestroyedListener",
        "DurationListener",
        "BuffType",
        "Duration",
        "Applied",
        "Singleton",
        "WaitVfx",
        "Vfx",
        "Loaded",
        "Destroyed",
    ];

    public static readonly Type[] ComponentTypes =
    [
        typeof(AnyAppliedListenerComponent),
        typeof(BuffDestroyedListenerComponent),
        typeof(DurationListenerComponent),
        typeof(BuffTypeComponent),
        typeof(DurationComponent),
        typeof(AppliedComponent),
        typeof(SingletonComponent),
        typeof(WaitVfxComponent),
        typeof(VfxComponent),
        typeof(LoadedComponent),
        typeof(DestroyedComponent),
    ];

    /// <summary>
    /// Turns the array around, so that DurationComponent leads to 4. It reads ComponentTypes while
    /// the class is initialized and therefore has to be declared after it.
    /// </summary>
    public static readonly Dictionary<Type, int> ComponentTypeToIndex =
        ComponentTypes.Index().ToDictionary(entry => entry.Item, entry => entry.Index);

    /// <returns>-1 if the class is no component of this context.</returns>
    public static int GetComponentIndex(Type type) => ComponentTypeToIndex.GetValueOrDefault(type, -1);

    /// <inheritdoc cref="GetComponentIndex(Type)"/>
    public static int GetComponentIndex(object component) => GetComponentIndex(component.GetType());
}
