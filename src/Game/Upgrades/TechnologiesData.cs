/*
 * Turns the rows of three tables into one TechnoData. ApplyData groups each list by its key,
 * converts the rows and hands the result to Apply, which drops technologies without levels, links
 * prices to their currencies and publishes the new object. Row order matters throughout, since it
 * decides the level numbers, the display order and which castle level unlocks a block. A
 * TechnologiesDataProvider keeps the TechnoData that it reads when it is constructed, so the data
 * has to be applied before that.
 */
using Game.Tables;

namespace Game.Upgrades;

/// <summary>
/// The technologies of the castle. The tables contain three lists, which are combined in <see cref="TechnoData"/>.
/// </summary>
public sealed class TechnologiesData : DataContainerBase
{
    public List<TechnoSequencesScheme> Sequences { get; } = [];

    public List<TechnoTypesScheme> Types { get; } = [];

    public List<TechnoUnlockOrderScheme> UnlockOrder { get; } = [];

    public TechnoData TechnoData { get; private set; } = new();

    public override void ApplyData()
    {
        // GroupBy keeps keys in the order of their first row, so the rows of a key needn't be
        // adjacent: A, B, A gives A with two rows, then B. If a type occurs twice, its first row
        // counts.
        var types = Types.GroupBy(static row => row.TechnologyTypes,
            static row => new TechnoTypesData { Parameters = row.Params });
        var sequences = Sequences.GroupBy(static row => row.IdSequence, static row => row.ToLevel());
        var unlockOrder = UnlockOrder.GroupBy(static row => row.Block, static row => row.ToEntry());
        Apply(new TechnoData
        {
            TechnoTypesData = CreateMap(types, static rows => rows.First()),
            TechnoSequencesData = CreateMap(sequences, static rows => rows.ToArray()),
            TechnoUnlockOrderData = CreateMap(unlockOrder, static rows => rows.ToArray()),
        });
    }

    /// <summary>
    /// Replaces all technologies and finds the currencies of their prices. Technologies without levels are left out.
    /// </summary>
    public void Apply(TechnoData data)
    {
        var sequences = new OrderedDictionary<string, TechnoSequencesData[]>();
        // The lookup by level clamps to Length - 1, which would be -1 for an empty array and
        // throw.
        foreach (var (id, levels) in data.TechnoSequencesData.Where(static sequence => sequence.Value.Length > 0))
            sequences.Add(id, levels);
        // Sets the currency on the price objects of the given data itself, not on copies. Levels
        // without a price are passed over.
        foreach (var level in sequences.Values.SelectMany(static levels => levels))
            level.Price?.SetCurrencyData(GameData.GetCurrencyData(level.Price.Id));
        // The unlock entries aren't filtered, so one may name a technology that has no levels
        // here. Readers have to check for the key first.
        TechnoData = data with { TechnoSequencesData = sequences };
    }

    private static OrderedDictionary<string, TValue> CreateMap<TRow, TValue>(IEnumerable<IGrouping<string, TRow>> groups,
        Func<IEnumerable<TRow>, TValue> getValue)
    {
        var map = new OrderedDictionary<string, TValue>();
        // Rows with an empty key are ignored. Add can't meet a duplicate, because grouping has
        // made the keys distinct.
        foreach (var group in groups.Where(static group => group.Key.Length > 0))
            map.Add(group.Key, getValue(group));
        return map;
    }
}

/// <summary>A level of a technology. The rows of a technology are in the order of its levels.</summary>
public sealed record TechnoSequencesScheme
{
    public string IdSequence { get; init; } = "";

    [Refers(ReferenceKind.TechnologyKind)]
    public string Type { get; init; } = "";

    public string ValueX { get; init; } = "";

    public string ValueY { get; init; } = "";

    [Refers(ReferenceKind.Currency)]
    public string PriceCurrency { get; init; } = "";

    public int PriceValue { get; init; }

    public int LearnTime { get; init; }

    /// <summary>
    /// The values stay text until they are used, so a malformed number is logged only then and
    /// counts as 0.
    /// </summary>
    public TechnoSequencesData ToLevel() => new()
    {
        Type = Type,
        ValueX = ValueX,
        ValueY = ValueY,
        Price = CurrencyAmount.OfId(PriceCurrency, PriceValue),
        LearnTime = LearnTime,
    };
}

public sealed record TechnoTypesScheme
{
    [Unique]
    [Refers(ReferenceKind.TechnologyKind)]
    public string TechnologyTypes { get; init; } = "";

    public int Params { get; init; }
}

public sealed record TechnoUnlockOrderScheme
{
    /// <summary>
    /// Only groups the rows. The castle level comes from the position of the block, so the second
    /// distinct block belongs to level 2 whatever its text is.
    /// </summary>
    public string Block { get; init; } = "";

    [Refers(ReferenceKind.Technology)]
    public string Type { get; init; } = "";

    [Refers(ReferenceKind.Icon)]
    public string Icon { get; init; } = "";

    [Refers(ReferenceKind.Text)]
    public string Label { get; init; } = "";

    [Refers(ReferenceKind.Text)]
    public string Description { get; init; } = "";

    public string ColorValue { get; init; } = "";

    public TechnoUnlockOrderData ToEntry() =>
        new() { Type = Type, Icon = Icon, Label = Label, Description = Description, Color = ColorValue };
}
