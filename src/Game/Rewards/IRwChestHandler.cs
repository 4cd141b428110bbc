using Game.World;

namespace Game.Rewards;

/// <summary>What one kind of chest offers and gives.</summary>
public interface IRwChestHandler
{
    EFeatureUnlockType FeatureType { get; }

    /// <summary>Once for each home level.</summary>
    void Initialize();

    /// <summary>The chest has turned up.</summary>
    void OnActive(GameEntity chest);

    /// <param name="onClaimed">The player has its reward.</param>
    /// <param name="onClose">He has left it closed.</param>
    void OpenView(GameEntity chest, Action<GameEntity> onClaimed, Action<GameEntity> onClose);

    /// <summary>The hero has gone away, and calls for neither.</summary>
    void Close();
}
