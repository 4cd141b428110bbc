using Engine.Composition;
using Engine.Scenes;
using Game.Equipment;
using Game.Goods;
using Game.Harvest;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;

namespace Game.Guide;

/// <summary>
/// Knows what the player owns without ever having been told what it is for: money, tools, and what he carries on his back.
/// Coins explain themselves.
/// </summary>
public sealed class NewThings(ICurrencyController currencies, ICharactersController characters, IInventoryItemsProvider items,
    ICollectedResourceController harvest, ILocalizationProvider texts, IGameDataController saves, ISceneController scenes,
    SignalBus signalBus)
{
    private List<(string Use, Func<bool> IsOwned)>? _untold;

    /// <summary>At home: on an island he has other things to think of.</summary>
    private List<(string Use, Func<bool> IsOwned)> Untold => _untold ??= scenes.IsTravelLevel ? [] :
        All().Where(thing => texts.HasKey(thing.Use) && !Told.Contains(thing.Use)).ToList();

    private List<string> Told => saves.CurrentGameData.LevelVo.TutorialStepsCompleted;

    /// <summary>The key of the words that say what it is for.</summary>
    public static string UseOf(string currency) => $"currency_use_{currency}";

    private static string UseOfItem(string id) => $"item_use_{id}";

    /// <summary>The key of what he should hear next; null for nothing.</summary>
    public string? Next() => Untold.Find(static thing => thing.IsOwned()).Use;

    /// <summary>The nearest place where the tool serves him of which he hears; null for all else.</summary>
    public Transform? PlaceFor(string use)
    {
        var tool = items.GetItemsId().FirstOrDefault(id => UseOfItem(id) == use);
        return tool is not null && items.GetItemData(tool)?.ItemType is { } type && characters.PlayerMain is { } hero
            ? harvest.GetNearestMiningResource(hero.Transform.Position, thing => thing.GetWeaponTarget()?.Id == type)?.Transform
            : null;
    }

    /// <summary>He has had the time to read it.</summary>
    public void SetTold(string use)
    {
        Untold.RemoveAll(thing => thing.Use == use);
        Told.Add(use);
        signalBus.Fire<SignalSaveGame>();
    }

    private IEnumerable<(string Use, Func<bool> IsOwned)> All() =>
    [
        .. currencies.Currencies.Keys.Where(static id => id != GameData.REGULAR_COINS)
            .Select(id => (UseOf(id), (Func<bool>)(() => currencies.GetAmount(id) > 0 || Carries(id)))),
        .. items.GetItemsId().Select(id => (UseOfItem(id), (Func<bool>)(() => items.GetItemCountById(id) > 0))),
    ];

    private bool Carries(string currency) =>
        currencies.GetCurrencyDataById(currency) is { ShouldPlayerStack: true } kind && characters.GetStackAmount(kind) > 0;
}
