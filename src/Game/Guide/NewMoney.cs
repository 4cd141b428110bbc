using Engine.Composition;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.World;

namespace Game.Guide;

/// <summary>
/// Knows which kinds of money the player owns without ever having been told what they are for. Coins explain themselves.
/// </summary>
public sealed class NewMoney(ICurrencyController currencies, ILocalizationProvider texts, IGameDataController saves,
    ISceneController scenes, SignalBus signalBus)
{
    private List<(string Id, string Use)>? _untold;

    /// <summary>At home: on an island he has other things to think of.</summary>
    private List<(string Id, string Use)> Untold => _untold ??= scenes.IsTravelLevel ? [] :
    [
        .. currencies.Currencies.Keys.Where(static id => id != GameData.REGULAR_COINS)
            .Select(static id => (id, UseOf(id))).Where(kind => texts.HasKey(kind.Item2) && !Told.Contains(kind.Item2)),
    ];

    private List<string> Told => saves.CurrentGameData.LevelVo.TutorialStepsCompleted;

    /// <summary>The key of the words that say what it is for.</summary>
    public static string UseOf(string currency) => $"currency_use_{currency}";

    /// <summary>The key of what he should hear next; null for nothing.</summary>
    public string? Next() => Untold.Find(kind => currencies.GetAmount(kind.Id) > 0).Use;

    /// <summary>He has had the time to read it.</summary>
    public void SetTold(string use)
    {
        Untold.RemoveAll(kind => kind.Use == use);
        Told.Add(use);
        signalBus.Fire<SignalSaveGame>();
    }
}
