using Game.Tables;

namespace Game.Tests.Tables;

/// <summary>Game data with two currencies, two buildings and the tables that a test fills.</summary>
public abstract class TinyGame : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    protected TinyGame()
    {
        Assets = _loop.Module<Assets>();
        foreach (var name in new[] { "Wood", "Coin" })
            Assets.Add($"Game/Currency/{name}", new CurrencyData { Name = name });
        foreach (var name in new[] { "Hut", "Mill" })
        {
            Assets.Add($"Game/Buildings/{name}", new BuildingData { Name = name });
            Assets.Add($"Game/Buildings/{name}UpgradeData", new UpgradeBuildingData { Name = $"{name}UpgradeData" });
        }

        GameData = new GameData(Assets);
        Assets.Add(GameData.AssetPath, GameData);
    }

    protected Assets Assets { get; }

    protected GameData GameData { get; }

    public void Dispose() => _loop.Dispose();

    /// <summary>Adds a table to the game data, and prepares it as at the start of the game.</summary>
    protected T FillTable<T>(Action<T> fill) where T : DataContainerBase, new()
    {
        var table = new T();
        Assets.With(table);
        Assert.Same(table, GameData.GetDataBase<T>());

        fill(table);
        table.ApplyData();
        return table;
    }
}
