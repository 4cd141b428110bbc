using Game.Ui;

namespace Game.Rewards;

/// <summary>Defines the offer and the reward of one kind of chest.</summary>
public interface IRwChestHandler
{
    EFeatureUnlockType FeatureType { get; }

    /// <summary>Called once when the home level is loaded.</summary>
    void Initialize();

    /// <summary>Called when a chest has appeared on the map.</summary>
    void OnActive(GameEntity chest);

    /// <param name="onClaimed">Called when the player has received the reward.</param>
    /// <param name="onClose">Called when the player has declined.</param>
    void OpenView(GameEntity chest, Action<GameEntity> onClaimed, Action<GameEntity> onClose);

    /// <summary>Called when the hero has left the chest. Neither of the callbacks is called then.</summary>
    void Close();
}
