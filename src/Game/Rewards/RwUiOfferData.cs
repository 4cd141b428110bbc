using Game.Tables;

namespace Game.Rewards;

/// <summary>How the button that offers goods for an advertisement shows each of them.</summary>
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
