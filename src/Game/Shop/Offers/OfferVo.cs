using Game.Tables;

namespace Game.Shop;

/// <summary>A bundle that is sold in the store, and when the player gets to see it.</summary>
public sealed record OfferVo
{
    public bool Enabled { get; init; }

    [Unique]
    public string Id { get; init; } = "";

    /// <summary>Of the offers of a category only the one with the highest <see cref="Priority"/> is shown.</summary>
    public string CategoryId { get; init; } = "";

    public int Priority { get; init; }

    public EOfferPeriodType PeriodType { get; init; }

    public EOfferDurationType DurationType { get; init; }

    /// <summary>Seconds; 0 has no timer.</summary>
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
    /// <summary>The id of a currency, item, skin or shop chest, as the category says.</summary>
    public string Content { get; init; } = "";

    /// <summary>A count of items; a multiplier of currencies.</summary>
    public int Value { get; init; }
}

public sealed record OfferInfoVo
{
    [Refers(To.Text)]
    public string Title { get; init; } = "";

    [Refers(To.Text)]
    public string Description { get; init; } = "";

    /// <summary>Percent.</summary>
    public int Discount { get; init; }

    public float ShowDelayS { get; init; }

    public EOfferShowElements ShowElements { get; init; }

    public string Style { get; init; } = "";

    [Refers(To.Icon)]
    public string ButtonIcon { get; init; } = "";

    [Refers(To.Icon)]
    public string ShopIcon { get; init; } = "";

    [Refers(To.Icon)]
    public string PopupIcon { get; init; } = "";
}

/// <summary>A building and its level, or the number of a mission.</summary>
public sealed record OfferTriggerVo
{
    public EOfferTriggerType Type { get; init; }

    public string Value1 { get; init; } = "";

    public string Value2 { get; init; } = "";
}
