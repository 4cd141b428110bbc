// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;

/// <summary>
/// Offers ready-made matchers for selecting offers by their components, such as the ones from which
/// OfferContext gets its groups. Each property builds its matcher once, through Of, when the class
/// is initialized, and returns that same instance on every read. AllOf and AnyOf combine several
/// conditions and pass them to the generic matcher on each call.
/// </summary>
public static class OfferMatcher
{
    public static Matcher<OfferEntity> Active { get; } = Of(OfferComponentsLookup.Active);

    public static Matcher<OfferEntity> AnyActiveListener { get; } = Of(OfferComponentsLookup.AnyActiveListener);

    public static Matcher<OfferEntity> AnyActiveRemovedListener { get; } = Of(OfferComponentsLookup.AnyActiveRemovedListener);

    public static Matcher<OfferEntity> AnyOpenListener { get; } = Of(OfferComponentsLookup.AnyOpenListener);

    public static Matcher<OfferEntity> AnyOpenRemovedListener { get; } = Of(OfferComponentsLookup.AnyOpenRemovedListener);

    public static Matcher<OfferEntity> AnyStartTimeListener { get; } = Of(OfferComponentsLookup.AnyStartTimeListener);

    public static Matcher<OfferEntity> Category { get; } = Of(OfferComponentsLookup.Category);

    public static Matcher<OfferEntity> Destroyed { get; } = Of(OfferComponentsLookup.Destroyed);

    public static Matcher<OfferEntity> Guid { get; } = Of(OfferComponentsLookup.Guid);

    public static Matcher<OfferEntity> New { get; } = Of(OfferComponentsLookup.New);

    public static Matcher<OfferEntity> OfferDestroyedListener { get; } = Of(OfferComponentsLookup.OfferDestroyedListener);

    public static Matcher<OfferEntity> Open { get; } = Of(OfferComponentsLookup.Open);

    public static Matcher<OfferEntity> OpenListener { get; } = Of(OfferComponentsLookup.OpenListener);

    public static Matcher<OfferEntity> OpenRemovedListener { get; } = Of(OfferComponentsLookup.OpenRemovedListener);

    public static Matcher<OfferEntity> Priority { get; } = Of(OfferComponentsLookup.Priority);

    public static Matcher<OfferEntity> Purchased { get; } = Of(OfferComponentsLookup.Purchased);

    public static Matcher<OfferEntity> Settings { get; } = Of(OfferComponentsLookup.Settings);

    public static Matcher<OfferEntity> StartTime { get; } = Of(OfferComponentsLookup.StartTime);

    public static Matcher<OfferEntity> Static { get; } = Of(OfferComponentsLookup.Static);

    public static Matcher<OfferEntity> TimeReminder { get; } = Of(OfferComponentsLookup.TimeReminder);

    public static Matcher<OfferEntity> TimeReminderListener { get; } = Of(OfferComponentsLookup.TimeReminderListener);

    public static Matcher<OfferEntity> WaitShow { get; } = Of(OfferComponentsLookup.WaitShow);

    /// <summary>
    /// With the indices of Open and Static, this selects offers that have both components, while
    /// AnyOf is content with one of them.
    /// </summary>
    public static Matcher<OfferEntity> AllOf(params int[] indices) => Matcher<OfferEntity>.All(indices);

    /// <summary>
    /// Takes matchers instead of indices, so the properties above can be combined: AllOf(Open,
    /// Static).
    /// </summary>
    public static Matcher<OfferEntity> AllOf(params Matcher<OfferEntity>[] matchers) => Matcher<OfferEntity>.All(matchers);

    /// <summary>
    /// Unlike the properties, this asks Matcher for a result on each call, so keep the result if it
    /// is needed often.
    /// </summary>
    public static Matcher<OfferEntity> AnyOf(params int[] indices) => Matcher<OfferEntity>.Any(indices);

    public static Matcher<OfferEntity> AnyOf(params Matcher<OfferEntity>[] matchers) => Matcher<OfferEntity>.Any(matchers);

    /// <summary>
    /// Adds the table of component names to the index, so the properties need to give only the
    /// index.
    /// </summary>
    private static Matcher<OfferEntity> Of(int index) => Matcher<OfferEntity>.Of(index, OfferComponentsLookup.ComponentNames);
}
