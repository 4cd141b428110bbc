/*
 * Turns the events of the harvest boost window into a buff and into callbacks for whoever opened
 * the chest. Initialize subscribes to the window, and a second call would add the buff twice per
 * claim. OpenView then only swaps the stored callbacks, which the subscriptions read when an event
 * arrives.
 */
using Game.Buffs;
using Game.Saves;
using Game.Ui;
using R3;

namespace Game.Rewards;

/// <summary>Handles chests that make the hero harvest faster for a while.</summary>
public sealed class HarvestBoostRwChestHandler(IUiRwChestHarvestBoostPresenter harvestBoostPopup, IBuffService buffService)
    : IRwChestHandler
{
    private Action<GameEntity>? _onClaimed;
    private Action<GameEntity>? _onClose;

    public EFeatureUnlockType FeatureType => EFeatureUnlockType.RwChestHarvestBoost;

    public void Initialize()
    {
        harvestBoostPopup.OnReward.Subscribe(chest =>
        {
            buffService.AddEffect(EBuffType.IncreaseObjectDamage);
            _onClaimed?.Invoke(chest);
        });
        harvestBoostPopup.OnCloseWithOutReward.Subscribe(chest => _onClose?.Invoke(chest));
    }

    public void OnActive(GameEntity chest)
    {
    }

    public void OpenView(GameEntity chest, Action<GameEntity> onClaimed, Action<GameEntity> onClose)
    {
        _onClaimed = onClaimed;
        _onClose = onClose;
        harvestBoostPopup.Open(chest);
    }

    public void Close()
    {
        // Cleared before the window closes, so that a close event raised by that isn't reported as
        // a refusal.
        _onClose = null;
        harvestBoostPopup.Close();
    }
}
