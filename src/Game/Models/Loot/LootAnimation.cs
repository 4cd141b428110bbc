using Engine.Scenes;
using Game.Models.Currency;
using R3;

namespace Game.Models.Loot;

/// <summary>A visible piece of a currency on its way.</summary>
public class LootAnimation : SceneComponent
{
    private readonly Dictionary<SceneObject, Layer> _layers = [];
    private Subject<LootAnimation> _onFlyComplete = new();

    /// <summary>The item has landed, and still knows what it carries.</summary>
    public Observable<LootAnimation> OnFlyComplete => _onFlyComplete;

    /// <summary>What it stands for. Whoever sends it on its way counts that when it lands.</summary>
    public CurrencyAmount? CurrencyAmount { get; private set; }

    /// <summary>The pool that it comes from; empty for one of its own.</summary>
    public string PoolCurrencyDataId { get; private set; } = "";

    public void SetPoolCurrencyDataId(string currencyId) => PoolCurrencyDataId = currencyId;

    public void SetCurrencyAmount(CurrencyAmount? amount) => CurrencyAmount = amount;

    /// <summary>Forgets who waited for the last flight.</summary>
    public void Init()
    {
        _onFlyComplete.Dispose();
        _onFlyComplete = new Subject<LootAnimation>();
    }

    public void ClearLayer()
    {
        foreach (var (part, layer) in _layers)
            part.Layer = layer;
        _layers.Clear();
    }
}
