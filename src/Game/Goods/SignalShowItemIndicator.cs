using Game.Tables;
using Game.Ui;

namespace Game.Goods;

/// <summary>
/// Shows that the player has received something. Signals for the same item are equal, so that they can be combined.
/// </summary>
public sealed class SignalShowItemIndicator(
    EItemCategoryType category,
    string id,
    Vector3 worldPosition,
    long amount,
    UiView? item = null) : IEquatable<SignalShowItemIndicator>
{
    public EItemCategoryType Category { get; } = category;

    public string Id { get; } = id;

    public Vector3 WorldPosition { get; } = worldPosition;

    public long Amount { get; } = amount;

    public UiView? Item { get; } = item;

    public static SignalShowItemIndicator Currency(CurrencyAmount currencyAmount, Vector3 worldPosition) =>
        new(EItemCategoryType.Currency, currencyAmount.Id, worldPosition, currencyAmount.Amount);

    public bool Equals(SignalShowItemIndicator? other) =>
        other is not null && Category == other.Category && Id == other.Id;

    public override bool Equals(object? obj) => Equals(obj as SignalShowItemIndicator);

    public override int GetHashCode() => HashCode.Combine(Category, Id);
}
