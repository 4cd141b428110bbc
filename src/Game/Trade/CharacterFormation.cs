using Game.Goods;
using Game.Units;

namespace Game.Trade;

/// <summary>A place in a queue.</summary>
public sealed class CharacterStockData(Transform indicator)
{
    public Transform Indicator { get; } = indicator;

    public CharacterView? Character { get; set; }
}

/// <summary>A queue of customers. The first place is at the counter.</summary>
public sealed class CharacterFormation : StockFormationBase
{
    private readonly List<CharacterStockData> _items = [];
    private readonly List<CharacterView> _character = [];

    public IReadOnlyList<CharacterStockData> Items => _items;

    /// <summary>The customers in the queue, in order of arrival.</summary>
    public IReadOnlyList<CharacterView> Character => _character;

    public CcSeller? Seller { get; private set; }

    public void Add(CharacterView character, CharacterStockData freeItem)
    {
        freeItem.Character = character;
        _character.Add(character);
    }

    /// <summary>Returns the index of a place. The head of the queue is 0.</summary>
    public int IndexOf(CharacterStockData queuePlace) => _items.IndexOf(queuePlace);

    public void FreeItem(CharacterView character)
    {
        GetItemByCharacter(character)?.Character = null;
        Remove(character);
    }

    public void Remove(CharacterView character) => _character.Remove(character);

    public CharacterStockData? GetFreeItem(out int index)
    {
        var freeIndex = _items.FindIndex(static item => item.Character is null);
        index = Math.Max(0, freeIndex);
        return freeIndex < 0 ? null : _items[freeIndex];
    }

    public void SetSeller(CcSeller? seller) => Seller = seller;

    public CharacterStockData? GetItemByCharacter(CharacterView character) =>
        _items.Find(item => item.Character == character);

    protected override void OnStart() =>
        _items.AddRange(TakePlaces().Select(static indicator => new CharacterStockData(indicator)));
}
