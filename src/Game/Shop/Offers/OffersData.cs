using Game.Tables;

namespace Game.Shop;

/// <summary>
/// The table of special offers. It has one row for each product in an offer. <see cref="Offers"/> is created from these
/// rows.
/// </summary>
public sealed class OffersData : DataContainerBase
{
    public List<OffersScheme> TableData { get; } = [];

    public List<OfferVo> Offers { get; } = [];

    public override void ApplyData()
    {
        Offers.Clear();
        var rows = new List<OffersScheme>();
        foreach (var row in TableData)
        {
            if (row.Offer_ID.Length > 0)
                AddOffer(rows);
            rows.Add(row);
        }

        AddOffer(rows);
    }

    private void AddOffer(List<OffersScheme> rows)
    {
        if (rows.Count > 0 && rows[0].Offer_ID.Length > 0)
            Offers.Add(OffersScheme.ToOffer(rows));
        rows.Clear();
    }
}
