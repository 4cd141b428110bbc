using AppVersion;
using Dao;
using Migration;

namespace Game.Saves;

public interface IGameDataDao : IAsyncDao<GameDataVo>
{
    /// <summary>Keeps the saved game when another one replaces it: the next save renames the file with this suffix.</summary>
    void Keep(string suffix);

    /// <summary>Makes all copies of the saved game unreadable. For the developer console.</summary>
    void DamageLocalSave();
}

/// <summary>Loads and saves the game on this computer.</summary>
public sealed class GameDataDao(IGameDataByteDataConverter byteConverter, GameDataMigration gameDataMigration,
    IAppVersionService appVersionService)
    : AVersionedAsyncDao<GameDataVo>(FileName, byteConverter, gameDataMigration, appVersionService), IGameDataDao
{
    public const string FileName = "gamedata.bin13";

    /// <summary>Compares the played time first, since the system clock may have been set back.</summary>
    protected override bool IsNewer(GameDataVo one, GameDataVo other) =>
        (one.PlayedSeconds, one.UtcTime).CompareTo((other.PlayedSeconds, other.UtcTime)) > 0;
}

public interface IGameDataByteDataConverter : IByteConverter<GameDataVo>;

public sealed class GameDataVersionedByteDataConverter
    : JsonVersionedByteConverter<GameDataVo>, IGameDataByteDataConverter;

/// <summary>Converts the data of a saved game to the format of one version.</summary>
public interface IGameDataMigrator : IDaoMigrator;

public sealed class GameDataMigration(IReadOnlyList<IGameDataMigrator> migrators)
    : ADaoMigration<IGameDataMigrator>(migrators);
