/*
 * Measures how long it takes to turn a saved-game record into UTF-8 JSON bytes and back. The base
 * class builds one synthetic record per benchmark instance. The saving benchmark serializes that
 * record in every round, while the loading benchmark serializes it once in its constructor and
 * parses the same bytes in every round.
 */
using System.Text;
using Game.Saves;
using Newtonsoft.Json;

namespace Benchmarks.Game;

/// <summary>Converts a saved game of about 200 KB in memory, without the disk.</summary>
public abstract class SavedGameSpeed : Benchmark
{
    protected GameDataVo Record { get; } = CreateLargeRecord();

    public override string ExpectedResult => "under 5 ms";

    private static GameDataVo CreateLargeRecord()
    {
        var record = new GameDataVo();
        for (var i = 0; i < 800; i++)
        {
            // The index as eight hex digits keeps the keys distinct, so no Add below meets a
            // duplicate: 10 gives 0000000a-0000-4000-8000-000000000000.
            var guid = $"{i:x8}-0000-4000-8000-000000000000";
            record.InventoryItems.Add(guid, new InventoryItemDto { Guid = guid, Id = $"item_{i}", Level = i });
            record.LevelVo.CollectedResourceDestroyed.Add(guid);
            record.LevelVo.BuildingVo.Add(guid, new BuildingVo { Level = i });
        }

        return record;
    }
}

public sealed class SavingTheGame : SavedGameSpeed
{
    public override string Name => "Saved game of 200 KB: to bytes";

    public override void Round() => _ = Encoding.UTF8.GetBytes(Record.ToJson());
}

public sealed class LoadingTheGame : SavedGameSpeed
{
    private readonly byte[] _bytes;

    public LoadingTheGame() => _bytes = Encoding.UTF8.GetBytes(Record.ToJson());

    public override string Name => "Saved game of 200 KB: from bytes";

    public override void Round() =>
        JsonConvert.DeserializeObject<GameDataVo>(Encoding.UTF8.GetString(_bytes), JsonCustomResolver.Settings)!.CheckNullData();
}
