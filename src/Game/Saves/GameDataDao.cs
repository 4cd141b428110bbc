using AppVersion;
using Dao;
using Migration;

namespace Game.Saves;

public interface IGameDataDao : IAsyncDao<GameDataVo>
{
    /// <summary>Makes every copy unreadable: for the developer console.</summary>
    void DamageLocalSave();
}

/// <summary>The saved game on this machine.</summary>
public sealed class GameDataDao(IGameDataByteDataConverter byteConverter, GameDataMigration daoMigration,
    IAppVersionService appVersionService)
    : AVersionedAsyncDao<GameDataVo>(FileName, byteConverter, daoMigration, appVersionService), IGameDataDao
{
    public const string FileName = "gamedata.bin13";

    /// <summary>What counts is how long he has played: clocks may have been put back.</summary>
    protected override bool IsNewer(GameDataVo one, GameDataVo other) =>
        (one.PlayedSeconds, one.UtcTime).CompareTo((other.PlayedSeconds, other.UtcTime)) > 0;
}

public interface IGameDataByteDataConverter : IByteConverter<GameDataVo>;

public sealed class GameDataVersionedByteDataConverter
    : JsonVersionedByteConverter<GameDataVo>, IGameDataByteDataConverter;

/// <summary>Rewrites the bytes of a saved game for one version.</summary>
public interface IGameDataMigrator : IDaoMigrator;

public sealed class GameDataMigration(IReadOnlyList<IGameDataMigrator> migrators)
    : ADaoMigration<IGameDataMigrator>(migrators);
