/*
 * Describes one row of the table and combines the rows of an offer into an OfferVo. OffersData
 * collects the rows from one with an Offer_ID up to the next such row and passes them to ToOffer.
 * This takes the settings from the first row and the products from all of them, grouped by type in
 * ToCategory.
 */
using Game.Goods;
using Game.Tables;

namespace Game.Shop;

/// <summary>
/// A row of the offers' table. Each row adds a product to an offer, and the first one also has the offer's settings.
/// </summary>
public sealed record OffersScheme
{
    public bool Enabled { get; init; }

    /// <summary>
    /// Empty in the rows that add more products to the offer above, as any id here begins a new
    /// offer.
    /// </summary>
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

    /// <inheritdoc cref="OfferVo.Duration"/>
    public int Duration { get; init; }

    /// <summary>
    /// Empty if the offer stands alone. Its priority is then ignored.
    /// </summary>
    public string CategoryId { get; init; } = "";

    public int Priority { get; init; }

    /// <summary>
    /// Needs at least one row, the first of which has the offer's id. OffersData checks both before
    /// the call.
    /// </summary>
    internal static OfferVo ToOffer(IReadOnlyList<OffersScheme> rows)
    {
        var firstRow = rows[0];
        // Rows without content add no product, so a row can hold settings alone. Groups keep the
        // order in which their types first appear: rows of type Item, Currency, Item give an Item
        // category with two products, then a Currency category with one. The query runs when
        // Categories is filled, which must happen before returning, because OffersData clears the
        // list of rows afterwards.
        var productsByType = rows.Where(static row => row.Content.Length > 0).GroupBy(static row => row.Type);
        return new OfferVo
        {
            Enabled = firstRow.Enabled,
            Id = firstRow.Offer_ID,
            CategoryId = firstRow.CategoryId,
            Priority = firstRow.Priority,
            PeriodType = firstRow.PeriodType,
            DurationType = firstRow.DurationType,
            Duration = firstRow.Duration,
            ProductId = firstRow.Product_ID,
            Categories = [.. productsByType.Select(ToCategory)],
            Info = firstRow.Info,
            Trigger = new OfferTriggerVo { Type = firstRow.TriggerType, Value1 = firstRow.Value1, Value2 = firstRow.Value2 },
        };
    }

    /// <summary>
    /// Copies the products to an array, so that the result doesn't depend on the list of rows.
    /// </summary>
    private static OfferProductCategoryVo ToCategory(IGrouping<EItemCategoryType, OffersScheme> rows) => new()
    {
        Type = rows.Key,
        Products = [.. rows.Select(static row => new OfferProductVo { Content = row.Content, Value = row.Value })],
    };
}
