namespace Game.Tables;

/// <summary>Definition of a currency. Goods, money, keys and experience are all currencies.</summary>
public sealed class CurrencyData : DefinitionWithIcon
{
    public string Id => Name;

    /// <summary>Amount at the start of a new game.</summary>
    public int StartValue { get; init; }

    /// <summary>Alternative icon for places where the currency is emphasized.</summary>
    public Picture? IconBg { get; init; }

    /// <summary>Model of the items on the ground and in stocks.</summary>
    public Template? Model3d { get; init; }

    public LootData LootData { get; init; } = LootData.Default;

    public SoundFxData? SoundGetCurrency { get; init; }

    public SoundFxData? SoundSpendCurrency { get; init; }

    public int SortOrder { get; init; }

    public int SortOrderForDebug { get; init; }

    public bool IsXp { get; init; }

    public bool IsBallistaXp { get; init; }

    /// <summary>Whether the currency can be spent instead of watching an advertisement.</summary>
    public bool IsTicket { get; init; }

    public bool IsKey { get; init; }

    public bool IsBattleEnergy { get; init; }

    /// <summary>Whether the currency is always visible in the resources panel.</summary>
    public bool IsImportant { get; init; }

    public bool ShouldHideInUI { get; init; }

    public bool HighlightAsUnique { get; init; }

    /// <summary>
    /// Whether the hero carries the currency on his back after picking it up. Other currencies fly to the resources panel.
    /// </summary>
    public bool ShouldPlayerStack { get; init; }

    /// <summary>Amount that each item represents when the currency flies to its counter.</summary>
    public int ItemFlyRate { get; init; } = 5;

    /// <summary>Maximum number of these items. If there would be more, each represents a larger amount.</summary>
    public int MaxFlyItems { get; init; } = 5;

    public bool ConvertOnPickup { get; init; }

    public CurrencyData? ConvertToCurrency { get; init; }

    public float ConversionRate { get; init; }

    /// <summary>Size of the object pool for loot items. 0 disables pooling.</summary>
    public int PoolCount { get; init; }

    public int PoolCreateAtStartCount { get; init; }

    public bool HasXp => IsXp || IsBallistaXp;

    public string GetCaptionForLocalize() => "currency_caption_" + Id;
}
