using Game.Goods;
using Game.Tables;

namespace Game.Shop;

/// <summary>
/// A row of the offers' table. Each row adds a product to an offer, and the first one also has the offer's settings.
/// </summary>
public sealed record OffersScheme
{
    public bool Enabled { get; init; }

    [Unique]
    public string Offer_ID { get; init; } = "";

    public string Product_ID { get; init; } = "";

    public EItemCategoryType Type { get; init; }

    public string Content { get; init; } = "";

    public int Value { get; init; }

    [Column("")]
    public OfferInfoVo Info { get; } = new();

    public EOfferTriggerType TriggerType { get; init; }

    public string Value1 { get; init; } = "";

    public string Value2 { get; init; } = "";

    public EOfferPeriodType PeriodType { get; init; }

    public EOfferDurationType DurationType { get; init; }

    /// <summary>In seconds.</summary>
    public int Duration { get; init; }

    public string CategoryId { get; init; } = "";

    public int Priority { get; init; }

    internal static OfferVo ToOffer(IReadOnlyList<OffersScheme> rows)
    {
        var first = rows[0];
        return new OfferVo
        {
            Enabled = first.Enabled,
            Id = first.Offer_ID,
            CategoryId = first.CategoryId,
            Priority = first.Priority,
            PeriodType = first.PeriodType,
            DurationType = first.DurationType,
            Duration = first.Duration,
            ProductId = first.Product_ID,
            Categories = [.. rows.Where(static row => row.Content.Length > 0).GroupBy(static row => row.Type)
                .Select(static type => new OfferProductCategoryVo
                {
                    Type = type.Key,
                    Products = [.. type.Select(static row =>
                        new OfferProductVo { Content = row.Content, Value = row.Value })],
                })],
            Info = first.Info,
            Trigger = new OfferTriggerVo { Type = first.TriggerType, Value1 = first.Value1, Value2 = first.Value2 },
        };
    }
}
