using Game.Tables;

namespace Game.Effects;

public static class SoundDataExtensions
{
    extension(GameData gameData)
    {
        /// <summary>Sounds that don't belong to a certain building, unit or object.</summary>
        public SoundData Sounds => gameData.GetDataBase<SoundData>();
    }
}
