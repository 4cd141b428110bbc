/*
 * Builds the two store events, one for an attempt to buy and one for its result. The named
 * shortcuts fix the open type, the source and the result, and all end in Attempt or Result, which
 * pass the parameters to Send. Open type and result are sent as numbers but the source as its
 * member name, so numbers and names here are both part of the event data.
 */
namespace Game.Online;

public static partial class AnalyticEvents
{
    /// <summary>Events about purchases in the store.</summary>
    public static class Iap
    {
        /// <summary>Whether the player has opened the window (Self) or the game (Force).</summary>
        public enum EOpenType : byte
        {
            /// <summary>
            /// Sent as a number, so renaming a member is harmless to the events, but renumbering
            /// changes them.
            /// </summary>
            Self = 1,
            Force = 2,
        }

        public enum EPurchaseSource : byte
        {
            /// <summary>
            /// Sent through ToString, so the lower-case member names are the values in the event,
            /// and the numbers aren't sent.
            /// </summary>
            shop = 1,
            offer_popup = 2,
        }

        public enum EPurchaseResult : byte
        {
            /// <summary>
            /// As this is zero, an unset result counts as canceled by the player.
            /// </summary>
            UserCanceled = 0,
            Success = 1,
            /// <summary>
            /// Has no shortcut below; a caller passes it to Result directly.
            /// </summary>
            NoInternet = 2,
            Unknown = 3,
        }

        public static void Attempt(string productId, EOpenType openType, EPurchaseSource source) =>
            Send("iap_attempt", ("product_id", productId), ("open_type", (int)openType), ("source", source.ToString()));

        public static void Result(string productId, EOpenType openType, EPurchaseSource source, EPurchaseResult result) =>
            Send("iap_result", ("product_id", productId), ("open_type", (int)openType), ("source", source.ToString()),
                ("result", (int)result));

        public static void AttemptSelfShop(string productId) => Attempt(productId, EOpenType.Self, EPurchaseSource.shop);

        public static void AttemptForceOffer(string productId) =>
            Attempt(productId, EOpenType.Force, EPurchaseSource.offer_popup);

        public static void AttemptSelfOffer(string productId) =>
            Attempt(productId, EOpenType.Self, EPurchaseSource.offer_popup);

        public static void ResultSelfShopSuccess(string productId) => ResultSelfShop(productId, EPurchaseResult.Success);

        public static void ResultSelfShopUserCanceled(string productId) =>
            ResultSelfShop(productId, EPurchaseResult.UserCanceled);

        public static void ResultSelfShopUnknown(string productId) => ResultSelfShop(productId, EPurchaseResult.Unknown);

        public static void ResultForceOfferSuccess(string productId) =>
            ResultForceOffer(productId, EPurchaseResult.Success);

        /// <summary>
        /// Sends open_type 2, source "offer_popup" and result 0.
        /// </summary>
        public static void ResultForceOfferUserCanceled(string productId) =>
            ResultForceOffer(productId, EPurchaseResult.UserCanceled);

        public static void ResultForceOfferUnknown(string productId) =>
            ResultForceOffer(productId, EPurchaseResult.Unknown);

        public static void ResultSelfOfferSuccess(string productId) =>
            ResultSelfOffer(productId, EPurchaseResult.Success);

        public static void ResultSelfOfferUserCanceled(string productId) =>
            ResultSelfOffer(productId, EPurchaseResult.UserCanceled);

        public static void ResultSelfOfferUnknown(string productId) =>
            ResultSelfOffer(productId, EPurchaseResult.Unknown);

        /// <summary>
        /// The three private helpers each fix one pair of open type and source, so that the
        /// shortcuts differ only in the result. Forced opening is paired only with the offer popup.
        /// </summary>
        private static void ResultSelfShop(string productId, EPurchaseResult result) =>
            Result(productId, EOpenType.Self, EPurchaseSource.shop, result);

        private static void ResultForceOffer(string productId, EPurchaseResult result) =>
            Result(productId, EOpenType.Force, EPurchaseSource.offer_popup, result);

        private static void ResultSelfOffer(string productId, EPurchaseResult result) =>
            Result(productId, EOpenType.Self, EPurchaseSource.offer_popup, result);
    }
}
