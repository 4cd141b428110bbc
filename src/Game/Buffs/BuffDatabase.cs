/*
 * Looks up what a buff type means in two places. Definitions come from the BuffsData table, which
 * is searched at each call, while the visuals are collected once, at construction. A missing
 * definition is logged as an error; a missing visual just gives null.
 */
using Game.Saves;
using Game.Tables;

namespace Game.Buffs;

public interface IBuffDatabase
{
    BuffVo? Get(EBuffType type);

    BuffVisualData? GetVisual(EBuffType type);
}

public sealed class BuffDatabase(GameData gameData, Assets assets) : IBuffDatabase
{
    private const string BUFF_VFX_RESOURCE_PATH = "Game/Buff";

    private readonly BuffsData _buffsData = gameData.GetDataBase<BuffsData>();
    private readonly IReadOnlyList<BuffVisualData> _buffVisuals = assets.GetAll<BuffVisualData>(BUFF_VFX_RESOURCE_PATH);

    public BuffVo? Get(EBuffType type)
    {
        var buff = _buffsData.Buffs.Find(buff => buff.Type == type);
        if (buff is null)
            Log.Error($"No buff with type: {type}");
        return buff;
    }

    public BuffVisualData? GetVisual(EBuffType type) => _buffVisuals.FirstOrDefault(visual => visual.Type == type);
}
