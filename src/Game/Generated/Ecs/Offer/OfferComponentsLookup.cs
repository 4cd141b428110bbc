// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Game.Entities;
using Game.Shop;

/// <summary>
/// Numbers the components of the offer context and translates between index, name and class. The
/// constants, ComponentNames and ComponentTypes must stay in the same order, because an index is a
/// position in both arrays; GetComponentIndex goes the other way through a dictionary built from
/// ComponentTypes.
/// </summary>
public static class OfferComponentsLookup
{
    /// <summary>
    /// Being constants, these values are compiled into the code that uses them, so assemblies that
    /// refer to them must be rebuilt after a renumbering.
    /// </summary>
    public const int AnyActiveListener = 0;
    public const int AnyActiveRemovedListener = 1;
    public const int AnyOpenListener = 2;
    public const int AnyOpenRemovedListener = 3;
    public const int AnyStartTimeListener = 4;
    public const int Active = 5;
    public const int Category = 6;
    public const int New = 7;
    public const int Purchased = 8;
    public const int Open = 9;
    public const int Static = 10;
    public const int WaitShow = 11;
    public const int Guid = 12;
    public const int Priority = 13;
    public const int Settings = 14;
    public const int StartTime = 15;
    public const int TimeReminder = 16;
    public const int Destroyed = 17;
    public const int OfferDestroyedListener = 18;
    public const int OpenListener = 19;
    public const int OpenRemovedListener = 20;
    public const int TimeReminderListener = 21;

    /// <summary>
    /// One more than the highest index, 21, and equal to the length of both arrays.
    /// </summary>
    public const int TotalComponents = 22;

    public static readonly string[] ComponentNames =
    [
        "AnyActiveListener",
        "AnyActiveRemovedListener",
        "AnyOpenListener",
        "AnyOpenRemovedListener",
        "AnyStartTimeListener",
        "Active",
        "Category",
        "New",
        "Purchased",
        "Open",
        "Static",
        "WaitShow",
        "Guid",
        "Priority",
        "Settings",
        "StartTime",
        "TimeReminder",
        "Destroyed",
        "OfferDestroyedListener",
        "OpenListener",
        "OpenRemovedListener",
        "TimeReminderListener",
    ];

    /// <summary>
    /// Position decides the index: ActiveComponent is sixth, so it has index 5, matching Active and
    /// ComponentNames[5].
    /// </summary>
    public static readonly Type[] ComponentTypes =
    [
        typeof(AnyActiveListenerComponent),
        typeof(AnyActiveRemovedListenerComponent),
        typeof(AnyOpenListenerComponent),
        typeof(AnyOpenRemovedListenerComponent),
        typeof(AnyStartTimeListenerComponent),
        typeof(ActiveComponent),
        typeof(CategoryComponent),
        typeof(NewComponent),
        typeof(PurchasedComponent),
        typeof(OpenComponent),
        typeof(StaticComponent),
        typeof(WaitShowComponent),
        typeof(GuidComponent),
        typeof(PriorityComponent),
        typeof(SettingsComponent),
        typeof(StartTimeComponent),
        typeof(TimeReminderComponent),
        typeof(DestroyedComponent),
        typeof(OfferDestroyedListenerComponent),
        typeof(OpenListenerComponent),
        typeof(OpenRemovedListenerComponent),
        typeof(TimeReminderListenerComponent),
    ];

    /// <summary>
    /// Must stay below ComponentTypes, since static initializers run in textual order and would
    /// otherwise see null. A class listed twice makes ToDictionary throw. Lookup is by exact type,
    /// so a subclass of a listed component gives -1.
    /// </summary>
    public static readonly Dictionary<Type, int> ComponentTypeToIndex =
        ComponentTypes.Index().ToDictionary(entry => entry.Item, entry => entry.Index);

    /// <returns>-1 if the class is no component of this context.</returns>
    public static int GetComponentIndex(Type type) => ComponentTypeToIndex.GetValueOrDefault(type, -1);

    /// <inheritdoc cref="GetComponentIndex(Type)"/>
    public static int GetComponentIndex(object component) => GetComponentIndex(component.GetType());
}
