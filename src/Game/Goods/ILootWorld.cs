using Game.Tables;
using Game.Units;

namespace Game.Goods;

/// <summary>Access to the level for loot items.</summary>
public interface ILootWorld
{
    CharacterView? Hero { get; }

    /// <summary>Whether the battle on an island is won. The hero then gets all items at any distance.</summary>
    bool IsBattleWon { get; }

    Quaternion CameraRotation { get; }

    /// <summary>Returns where to draw an item that flies at this position, so that it doesn't cover the hero's face.</summary>
    Vector3 GetPositionBesideHero(Vector3 position);

    /// <summary>Returns the nearest walkable position.</summary>
    Vector3 GetGroundPosition(Vector3 point);

    /// <summary>Returns a point in the level that is at the counter of this currency on the screen.</summary>
    Vector3 GetCounterPoint(CurrencyData? currency);

    void OnCounterReached(CurrencyData? currency);

    /// <summary>Shows a text such as "+5" above the hero.</summary>
    void ShowGain(CurrencyAmount amount);

    void ShowEffect(Template effect, Transform root, Vector3 position);

    /// <summary>Whether sounds at this position can be heard.</summary>
    bool IsAudible(Vector3 position);

    void Release(LootAnimation item);
}
