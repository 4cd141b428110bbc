/*
 * Holds the entity contexts of a level and gives static access to one shared set of them. The
 * constructor creates all four and then registers the offer indices, on which the lookups in
 * ContextsExtensions depend.
 */
using Game.Shop;

/// <summary>The four entity contexts of a level. Every level creates new ones.</summary>
public sealed class Contexts
{
    private static Contexts? s_sharedInstance;

    public Contexts()
    {
        Attribute = new AttributeContext();
        Buff = new BuffContext();
        Game = new GameContext();
        Offer = new OfferContext();
        InitializeEntityIndices();
    }

    public static Contexts SharedInstance
    {
        // Created on first access. After null has been assigned, the next read creates a new set.
        get => s_sharedInstance ??= new Contexts();
        set => s_sharedInstance = value;
    }

    public AttributeContext Attribute { get; set; }

    public BuffContext Buff { get; set; }

    public GameContext Game { get; set; }

    public OfferContext Offer { get; set; }

    /// <summary>
    /// Builds a new array on each read, so a context that was replaced through its setter is
    /// included.
    /// </summary>
    public Context[] AllContexts => [Attribute, Buff, Game, Offer];

    public static Contexts CreateSharedInstance()
    {
        // Replaces the shared set even if one exists; whoever holds the old one keeps using it.
        s_sharedInstance = new Contexts();
        return s_sharedInstance;
    }

    public void Reset()
    {
        foreach (var context in AllContexts)
            context.Reset();
    }

    /// <summary>Lets offers be found by their category and id.</summary>
    private void InitializeEntityIndices()
    {
        Offer.AddEntityIndex(new MultiEntityIndex<OfferEntity, string>(OfferComponentsLookup.Category,
            static component => ((CategoryComponent)component).Value));
        Offer.AddEntityIndex(new PrimaryEntityIndex<OfferEntity, string>(OfferComponentsLookup.Guid,
            static component => ((GuidComponent)component).Value));
    }
}
