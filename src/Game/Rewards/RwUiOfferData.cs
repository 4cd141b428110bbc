using Game.Tables;

namespace Game.Rewards;

/// <summary>Icons and captions of the goods that are offered for an advertisement.</summary>
public sealed class RwUiOfferData : DataContainerBase
{
    public List<RwUiOfferScheme> RwUiOfferTableData { get; } = [];

    public RwUiOfferScheme? GetDataBySrCurrency(string currencyId) =>
        RwUiOfferTableData.Find(row => row.SRCurrency == currencyId);
}

public sealed record RwUiOfferScheme
{
    [Unique]
    [Refers(To.Currency)]
    public string SRCurrency { get; init; } = "";

    [Refers(To.Icon)]
    public string SRIcon { get; init; } = "";

    [Refers(To.Text)]
    public string SRCaption { get; init; } = "";
}
