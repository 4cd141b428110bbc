using Game.Effects;
using Game.Tables;

namespace Game.Goods;

/// <summary>A kind of goods, money, key or experience. All of them are counted, paid and saved alike.</summary>
public sealed class CurrencyData : PicturedDefinition
{
    public string Id => Name;

    /// <summary>What a new game begins with.</summary>
    public int StartValue { get; init; }

    /// <summary>A second icon, for places where the currency stands out.</summary>
    public Picture? IconBg { get; init; }

    /// <summary>What lies on the ground and in piles.</summary>
    public Template? Model3d { get; init; }

    public LootData LootData { get; init; } = LootData.Usual;

    public SoundFxData? SoundGetCurrency { get; init; }

    public SoundFxData? SoundSpendCurrency { get; init; }

    public int SortOrder { get; init; }

    public int SortOrderForDebug { get; init; }

    public bool IsXp { get; init; }

    public bool IsBallistaXp { get; init; }

    /// <summary>One of these is as good as a watched advertisement.</summary>
    public bool IsTicket { get; init; }

    public bool IsKey { get; init; }

    public bool IsBattleEnergy { get; init; }

    /// <summary>Always in sight in the resources panel.</summary>
    public bool IsImportant { get; init; }

    public bool ShouldHideInUI { get; init; }

    public bool HighlightAsUnique { get; init; }

    /// <summary>Picked up, it lands on the hero's back instead of flying to the panel.</summary>
    public bool ShouldPlayerStack { get; init; }

    /// <summary>How much one flying item stands for.</summary>
    public const int ItemFlyRate = 5;

    public const int MaxFlyItems = 5;

    public bool ConvertOnPickup { get; init; }

    public CurrencyData? ConvertToCurrency { get; init; }

    public float ConversionRate { get; init; }

    /// <summary>Loot items kept for reuse; 0 makes and drops each of them.</summary>
    public int PoolCount { get; init; }

    public int PoolCreateAtStartCount { get; init; }

    public bool HasXp => IsXp || IsBallistaXp;

    public string GetCaptionForLocalize() => "currency_caption_" + Id;
}
