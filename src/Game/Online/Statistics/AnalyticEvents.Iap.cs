namespace Game.Online;

public static partial class AnalyticEvents
{
    /// <summary>Purchases in the store.</summary>
    public static class Iap
    {
        public enum EOpenType : byte
        {
            Self = 1,
            Force = 2,
        }

        public enum EPurchaseSource : byte
        {
            shop = 1,
            offer_popup = 2,
        }

        public enum EPurchaseResult : byte
        {
            UserCanceled = 0,
            Success = 1,
            NoInternet = 2,
            Unknown = 3,
        }

        public static void Attempt(string productId, EOpenType openType, EPurchaseSource source) =>
            Send("iap_attempt", ("product_id", productId), ("open_type", (int)openType), ("source", source.ToString()));

        public static void Result(string productId, EOpenType openType, EPurchaseSource source, EPurchaseResult result) =>
            Send("iap_result", ("product_id", productId), ("open_type", (int)openType), ("source", source.ToString()),
                ("result", (int)result));

        public static void AttemptSelfShop(string productId) => Attempt(productId, EOpenType.Self, EPurchaseSource.shop);

        public static void ResultSelfShopSuccess(string productId) => ResultSelfShop(productId, EPurchaseResult.Success);

        public static void ResultSelfShopUserCanceled(string productId) =>
            ResultSelfShop(productId, EPurchaseResult.UserCanceled);

        public static void ResultSelfShopUnknown(string productId) => ResultSelfShop(productId, EPurchaseResult.Unknown);

        private static void ResultSelfShop(string productId, EPurchaseResult result) =>
            Result(productId, EOpenType.Self, EPurchaseSource.shop, result);
    }
}
