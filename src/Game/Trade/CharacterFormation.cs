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
    private readonly List<CharacterStockData> _places = [];
    private readonly List<CharacterView> _customers = [];

    public IReadOnlyList<CharacterStockData> Items => _places;

    /// <summary>The customers in the queue. Those who have moved up last are at the end of the list.</summary>
    public IReadOnlyList<CharacterView> Character => _customers;

    public CcSeller? Seller { get; private set; }

    public void Add(CharacterView character, CharacterStockData freePlace)
    {
        freePlace.Character = character;
        _customers.Add(character);
    }

    /// <summary>Returns the index of a place. The head of the queue is 0.</summary>
    public int IndexOf(CharacterStockData queuePlace) => _places.IndexOf(queuePlace);

    public void FreeItem(CharacterView character)
    {
        GetItemByCharacter(character)?.Character = null;
        Remove(character);
    }

    public void Remove(CharacterView character) => _customers.Remove(character);

    public CharacterStockData? GetFreeItem(out int index)
    {
        var freeIndex = _places.FindIndex(static place => place.Character is null);
        index = Math.Max(0, freeIndex);
        return freeIndex < 0 ? null : _places[freeIndex];
    }

    public void SetSeller(CcSeller? seller) => Seller = seller;

    public CharacterStockData? GetItemByCharacter(CharacterView character) =>
        _places.Find(place => place.Character == character);

    protected override void OnStart()
    {
        HidePreviews();
        _places.AddRange(Positions.Select(static position => new CharacterStockData(position)));
    }
}
