/*
 * Builds the events that follow an offer from being available, through being shown and closed, to
 * a purchase. Purchases can be reported with plain values or with an OfferEntity, from which the
 * name, product and remaining minutes are taken. The shortcuts for shop, button and forced popup
 * lead through the entity overloads to the private SendPurchase methods, and the last of these
 * passes the parameters to Send.
 */
namespace Game.Online;

public static partial class AnalyticEvents
{
    /// <summary>Events about offers: when they are available, shown and bought.</summary>
    public static class Offers
    {
        /// <summary>
        /// A double, so that the division keeps its fraction even for whole seconds: 90 / 60 gives
        /// 1.5 and not 1.
        /// </summary>
        private const double SecondsPerMinute = 60;

        public enum EUnavailableReason : byte
        {
            /// <summary>
            /// The reason is sent as its number, unlike the two sources below, which are sent by
            /// name.
            /// </summary>
            expired = 1,
            purchased = 2,
            group_disabled = 3,
        }

        public enum EOpenSource : byte
        {
            force = 1,
            button = 2,
        }

        public enum EPurchaseSource : byte
        {
            /// <summary>
            /// Inside this class the name EPurchaseSource means this type and not the one in Iap,
            /// which has a single value for offer popups. Renaming a member changes the event data.
            /// </summary>
            force_popup = 0,
            button_popup = 1,
            shop = 2,
        }

        /// <summary>
        /// Each offer name becomes the name of a parameter, and its value is left empty. Without
        /// active offers, Send is called with no parameters.
        /// </summary>
        public static void Active(IEnumerable<string> activeOffers) =>
            Send("offers", [.. activeOffers.Select(static offer => (offer, (object)""))]);

        public static void Available(string offerName, string productId) =>
            Send("offer_available", ("offer_name", offerName), ("product_id", productId));

        public static void Unavailable(string offerName, string productId, EUnavailableReason reason) =>
            Send("offer_unavailable", ("offer_name", offerName), ("product_id", productId), ("reason", (int)reason));

        public static void Show(EOpenSource source, string offerName, string productId) =>
            Send("offer_shown", ("source", source.ToString()), ("offer_name", offerName), ("product_id", productId));

        public static void Close(EOpenSource source, string offerName, string productId) =>
            Send("offer_closed", ("source", source.ToString()), ("offer_name", offerName), ("product_id", productId));

        /// <summary>
        /// The overloads with plain values send what they are given. They don't check whether the
        /// offer is still enabled, and the caller has to supply whole minutes.
        /// </summary>
        public static void PurchaseAttempt(EPurchaseSource source, string offerName, string productId, int remainingTimeM) =>
            SendPurchase("offer_purchase_attempt", source, offerName, productId, remainingTimeM);

        public static void PurchaseSuccess(EPurchaseSource source, string offerName, string productId, int remainingTimeM) =>
            SendPurchase("offer_purchase_success", source, offerName, productId, remainingTimeM);

        public static void PurchaseFail(EPurchaseSource source, string offerName, string productId, int remainingTimeM) =>
            SendPurchase("offer_purchase_fail", source, offerName, productId, remainingTimeM);

        public static void PurchaseAttempt(EPurchaseSource source, OfferEntity? entity) =>
            SendPurchase("offer_purchase_attempt", source, entity);

        /// <summary>
        /// The offer still has to be enabled at this moment, so report the purchase before
        /// disabling the offer.
        /// </summary>
        public static void PurchaseSuccess(EPurchaseSource source, OfferEntity? entity) =>
            SendPurchase("offer_purchase_success", source, entity);

        public static void PurchaseFail(EPurchaseSource source, OfferEntity? entity) =>
            SendPurchase("offer_purchase_fail", source, entity);

        public static void PurchaseAttemptShop(OfferEntity? entity) => PurchaseAttempt(EPurchaseSource.shop, entity);

        public static void PurchaseAttemptButton(OfferEntity? entity) =>
            PurchaseAttempt(EPurchaseSource.button_popup, entity);

        public static void PurchaseAttemptForce(OfferEntity? entity) =>
            PurchaseAttempt(EPurchaseSource.force_popup, entity);

        public static void PurchaseSuccessShop(OfferEntity? entity) => PurchaseSuccess(EPurchaseSource.shop, entity);

        public static void PurchaseSuccessButton(OfferEntity? entity) =>
            PurchaseSuccess(EPurchaseSource.button_popup, entity);

        public static void PurchaseSuccessForce(OfferEntity? entity) =>
            PurchaseSuccess(EPurchaseSource.force_popup, entity);

        public static void PurchaseFailShop(OfferEntity? entity) => PurchaseFail(EPurchaseSource.shop, entity);

        public static void PurchaseFailButton(OfferEntity? entity) => PurchaseFail(EPurchaseSource.button_popup, entity);

        public static void PurchaseFailForce(OfferEntity? entity) => PurchaseFail(EPurchaseSource.force_popup, entity);

        /// <summary>Sends nothing if the offer has ended in the meantime.</summary>
        private static void SendPurchase(string name, EPurchaseSource source, OfferEntity? entity)
        {
            // The pattern also fails for null, so callers can pass an offer that they didn't find.
            if (entity is not { IsEnabled: true })
                return;

            // An offer without a time limit is sent with 0 minutes, the same as one whose time has
            // just run out.
            var seconds = entity.HasTimeReminder ? entity.TimeReminder.Seconds : 0;
            var offer = entity.Settings.Value;
            // Rounded up, so that an offer with any time left never shows 0: 1 second gives 1
            // minute, 60 give 1 and 61 give 2. The five arguments select the overload below.
            SendPurchase(name, source, offer.Id, offer.ProductId, (int)Math.Ceiling(seconds / SecondsPerMinute));
        }

        /// <summary>
        /// Attempt, success and failure all get their parameters here, so the three events keep the
        /// same fields and differ only in name.
        /// </summary>
        private static void SendPurchase(string name, EPurchaseSource source, string offerName, string productId,
            int remainingTimeM) =>
            Send(name, ("source", source.ToString()), ("offer_name", offerName), ("product_id", productId),
                ("time_remainder_m", remainingTimeM));
    }
}
