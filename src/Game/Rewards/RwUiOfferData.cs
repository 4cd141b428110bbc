/*
 * Maps a currency id to the icon and caption that RwCardAddedReactiveSystem passes to the
 * full-screen offer of a cart.
 */
using Game.Tables;

namespace Game.Rewards;

/// <summary>Icons and captions of the goods that are offered for an advertisement.</summary>
public sealed class RwUiOfferData : DataContainerBase
{
    public List<RwUiOfferScheme> RwUiOfferTableData { get; } = [];

    /// <summary>
    /// Returns null if there is no row. The cart then looks up the icon by currency id and uses a
    /// general caption.
    /// </summary>
    public RwUiOfferScheme? GetDataBySrCurrency(string currencyId) =>
        RwUiOfferTableData.Find(row => row.SRCurrency == currencyId);
}

public sealed record RwUiOfferScheme
{
    [Unique]
    [Refers(ReferenceKind.Currency)]
    public string SRCurrency { get; init; } = "";

    [Refers(ReferenceKind.Icon)]
    public string SRIcon { get; init; } = "";

    [Refers(ReferenceKind.Text)]
    public string SRCaption { get; init; } = "";
}
