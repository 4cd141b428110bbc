/*
 * Buy opens the first of up to three chained questions. Each answer either ends the purchase
 * through Give, Refuse or Defer of the base class or leads to the next question. Find lets the
 * base class decide which products exist and replaces their price by a fixed sample price.
 */
using Game.Tables;
using Game.Ui;

namespace Game.Shop;

/// <summary>
/// Simulates a real store for testing, without charging anything. Windows ask the tester whether the payment succeeds, fails
/// or is delayed.
/// </summary>
public sealed class SampleStore(
    IModalWindowController modalWindowController,
    ILocalizationProvider localizationProvider,
    GameData gameData,
    GameLoop loop)
    : LocalStore(localizationProvider, gameData, loop)
{
    private const decimal Price = 1.99m;
    private const string Currency = "EUR";

    private readonly ILocalizationProvider _localizationProvider = localizationProvider;

    /// <summary>
    /// The invariant culture keeps the dot, so the text is "1.99 EUR" in every language.
    /// </summary>
    private static string PriceText => FormattableString.Invariant($"{Price} {Currency}");

    /// <summary>
    /// Products unknown to the base store stay null, and a product cannot be bought again while its
    /// purchase is under way.
    /// </summary>
    public override StoreProduct? Find(string productId) => base.Find(productId) is null
        ? null
        : new StoreProduct(productId, PriceText, Price, Currency) { IsAvailable = !IsUnderWay(productId) };

    public override void Buy(string productId) => Ask(_localizationProvider.Get("ui_store_sample", PriceText),
        onYes: () => AskWhetherPaid(productId),
        onNo: () => Refuse(productId, EPurchaseFailureReason.UserCancelled));

    private void AskWhetherPaid(string productId) => Ask(_localizationProvider.Get("ui_store_sample_paid"),
        onYes: () => Give(productId),
        onNo: () => AskWhetherDelayed(productId));

    /// <summary>
    /// The answers yes, no, no end here with the reason Unknown, while a no to the first question
    /// gives UserCancelled.
    /// </summary>
    private void AskWhetherDelayed(string productId) => Ask(_localizationProvider.Get("ui_store_sample_later"),
        onYes: () => Defer(productId),
        onNo: () => Refuse(productId, EPurchaseFailureReason.Unknown));

    private void Ask(string question, Action onYes, Action onNo) =>
        modalWindowController.UiNotificationOkCancel(question, onYes, onNo);
}
