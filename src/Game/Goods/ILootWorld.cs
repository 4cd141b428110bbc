using Game.Units;

namespace Game.Goods;

/// <summary>What loot items know of the level that they fly through.</summary>
public interface ILootWorld
{
    /// <summary>Picks up what lies around.</summary>
    CharacterView? Hero { get; }

    /// <summary>An island is won: everything that lies there is the hero's.</summary>
    bool IsBattleWon { get; }

    Quaternion CameraRotation { get; }

    /// <summary>Where to show something that flies there: it passes beside the hero's face, and not before it.</summary>
    Vector3 BesideHero(Vector3 place);

    /// <summary>The nearest place to lie on.</summary>
    Vector3 OnGround(Vector3 point);

    /// <summary>Where in the world the counter of this currency is seen at the moment.</summary>
    Vector3 GetCounterPoint(CurrencyData? currency);

    void OnCounterReached(CurrencyData? currency);

    /// <summary>"+5" over the hero.</summary>
    void ShowGain(CurrencyAmount amount);

    void ShowEffect(Template effect, Transform root, Vector3 position);

    /// <summary>Near enough to be heard.</summary>
    bool IsHeard(Vector3 position);

    void Release(LootAnimation item);
}
