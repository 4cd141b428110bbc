using Game.App;
using Game.Saves;
using Game.Tables;
using Game.Units;
using R3;

namespace Game.Goods;

/// <summary>
/// Saves what the hero carries at home. It is restored when he returns, or when he is created again with another skin.
/// </summary>
public sealed class HeroCargo(
    ICharactersController charactersController,
    IGameDataController gameDataController,
    ISceneController sceneController,
    GoodsInTransit goodsInTransit,
    GameData gameData,
    SignalBus signalBus) : IInitialize
{
    public void Initialize()
    {
        if (!sceneController.IsTravelLevel)
            charactersController.OnCreateCharacter.Where(static unit => unit.IsMainPlayer).Subscribe(Restore);
    }

    private void Restore(CharacterView hero)
    {
        foreach (var (id, amount) in gameDataController.CurrentGameData.LevelVo.HeroLoad)
        {
            if (gameData.GetCurrencyData(id) is { } currency)
                hero.DropLootInStackWithVisualClamp(new CurrencyAmount(currency, amount), hero.Transform.Position);
        }

        hero.OnLoadChange.Subscribe(_ => Save(hero.Load)).EndWith(hero);
    }

    private void Save(IEnumerable<CurrencyAmount> load)
    {
        var record = new Dictionary<string, long>();
        foreach (var good in load)
        {
            // From now on, the saved load contains these goods. With their transaction, the player would get them twice.
            goodsInTransit.RemoveTransaction(good);
            record[good.Id] = record.GetValueOrDefault(good.Id) + good.Amount;
        }

        gameDataController.CurrentGameData.LevelVo.HeroLoad = record;
        signalBus.Fire<SignalSaveGame>();
    }
}
