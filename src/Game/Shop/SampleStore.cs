using Game.Tables;
using Game.Ui;

namespace Game.Shop;

/// <summary>
/// Simulates a real store for testing, without charging anything. Windows ask the tester whether the payment succeeds, fails
/// or is delayed.
/// </summary>
public sealed class SampleStore(IModalWindowController windows, ILocalizationProvider localization, GameData gameData,
    GameLoop loop) : LocalStore(localization, gameData, loop)
{
    private const decimal Price = 1.99m;
    private const string Money = "EUR";

    private readonly ILocalizationProvider _localization = localization;

    private static string PriceText => FormattableString.Invariant($"{Price} {Money}");

    public override StoreProduct? Find(string productId) => base.Find(productId) is null
        ? null
        : new StoreProduct(productId, PriceText, Price, Money) { IsAvailable = !IsUnderWay(productId) };

    public override void Buy(string productId) => windows.UiNotificationOkCancel(_localization.Get("ui_store_sample", PriceText),
        () => windows.UiNotificationOkCancel(_localization.Get("ui_store_sample_paid"),
            () => Give(productId),
            () => windows.UiNotificationOkCancel(_localization.Get("ui_store_sample_later"),
                () => Defer(productId),
                () => Refuse(productId, EPurchaseFailureReason.Unknown))),
        () => Refuse(productId, EPurchaseFailureReason.UserCancelled));
}
