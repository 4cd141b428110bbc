using Game.Goods;
using Game.Tables;

namespace Game.Shop;

/// <summary>A special offer: products that are sold together in the store, and when this is shown to the player.</summary>
public sealed record OfferVo
{
    public bool Enabled { get; init; }

    [Unique]
    public string Id { get; init; } = "";

    /// <summary>Category of the offer. Only the one with the highest <see cref="Priority"/> in each category is shown.</summary>
    public string CategoryId { get; init; } = "";

    public int Priority { get; init; }

    public EOfferPeriodType PeriodType { get; init; }

    public EOfferDurationType DurationType { get; init; }

    /// <summary>Duration in seconds, or 0 for no time limit.</summary>
    public int Duration { get; init; }

    public string ProductId { get; init; } = "";

    public OfferProductCategoryVo[] Categories { get; init; } = [];

    public OfferInfoVo Info { get; init; } = new();

    public OfferTriggerVo Trigger { get; init; } = new();

    public bool HasTimer => Duration > 0;

    public bool HasDiscount => Info.Discount > 0;
}

public sealed record OfferProductCategoryVo
{
    public EItemCategoryType Type { get; init; }

    public OfferProductVo[] Products { get; init; } = [];
}

public sealed record OfferProductVo
{
    /// <summary>Id of a currency, item, skin or chest of the shop, depending on the category.</summary>
    public string Content { get; init; } = "";

    /// <summary>Number of items, or a multiplier for currencies.</summary>
    public int Value { get; init; }
}

public sealed record OfferInfoVo
{
    [Refers(ReferenceKind.Text)]
    public string Title { get; init; } = "";

    [Refers(ReferenceKind.Text)]
    public string Description { get; init; } = "";

    /// <summary>In percent.</summary>
    public int Discount { get; init; }

    public float ShowDelayS { get; init; }

    public EOfferShowElements ShowElements { get; init; }

    public string Style { get; init; } = "";

    [Refers(ReferenceKind.Icon)]
    public string ButtonIcon { get; init; } = "";

    [Refers(ReferenceKind.Icon)]
    public string ShopIcon { get; init; } = "";

    [Refers(ReferenceKind.Icon)]
    public string PopupIcon { get; init; } = "";
}

/// <summary>The event that starts an offer. The values are the id and level of a building, or the number of a mission.</summary>
public sealed record OfferTriggerVo
{
    public EOfferTriggerType Type { get; init; }

    public string Value1 { get; init; } = "";

    public string Value2 { get; init; } = "";
}
