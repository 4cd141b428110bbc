/*
 * Refreshes, every frame, the signs of ballistas whose building level isn't 0. Initialize ties the
 * signs to the attacks: the start of one hides the sign, which also stops its updates, and the end
 * shows it again. The state set here matters beyond display, because
 * BallistaService.CanActivateBallista takes an active FreeRoot to mean that the use is free.
 */
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.World;
using R3;

namespace Game.Battle;

/// <summary>
/// Updates the signs in front of ballistas. They show either that the ballista is free, or the remaining cooldown and the
/// price.
/// </summary>
public sealed class BallistaExecuteSystem(
    GameContext gameContext,
    IBallistaAddedReactiveSystem ballistaControl,
    IGameCameraProvider gameCameraProvider,
    ICurrencyController currencyController,
    IAdController adController)
    : IInitializeSystem, IUpdateSystem
{
    private readonly Group<GameEntity> _ballistas = gameContext.GetGroup(
        GameMatcher.AllOf(GameMatcher.BuildingView, GameMatcher.Ballista).NoneOf(GameMatcher.Destroyed));

    /// <summary>
    /// Limits the offer report to one between two completed attacks. It stays false while the
    /// player has tickets, so the report still follows if these run out during the cooldown.
    /// </summary>
    private bool _isOfferReported;
    /// <summary>
    /// Starts at -1, which no remaining time of zero or more truncates to, so the first one is
    /// written.
    /// </summary>
    private int _shownSeconds = -1;

    public void Initialize()
    {
        ballistaControl.OnAttackStart.Subscribe(static entity =>
            entity.Ballista.Data.CanvasInfo?.Object.Active = false);
        ballistaControl.OnAttackComplete.Subscribe(entity =>
        {
            _isOfferReported = false;
            entity.Ballista.Data.CanvasInfo?.Object.Active = true;
        });
    }

    public void Update()
    {
        foreach (var entity in _ballistas)
        {
            if (entity.Building.Level == 0)
                continue;

            var ballista = entity.Ballista.Data;
            if (ballista.CanvasInfo is { Object.IsActiveInHierarchy: true, View: var sign })
                UpdateSign(entity, sign);
            if (ballista.UiBallistaLevelView is { Object.Active: true } levelView)
                levelView.Transform.Rotation = gameCameraProvider.Camera.Rotation;
        }
    }

    private void UpdateSign(GameEntity entity, UiCanvasMachineView sign)
    {
        var isFree = ballistaControl.CheckCooldown(entity, out var remainingTime);
        sign.FreeRoot.Active = isFree;
        sign.RewardedRoot.Active = !isFree;
        if (!isFree)
        {
            ShowTime(sign, remainingTime);
            if (!_isOfferReported && !currencyController.HasTickets())
            {
                _isOfferReported = true;
                ballistaControl.CheckShowSendCustomCtr(entity);
            }
        }

        sign.ShowCost(currencyController, adController, AdPlacement.AdRewardedBallistaRefresh);
    }

    private void ShowTime(UiCanvasMachineView sign, TimeSpan remainingTime)
    {
        // The text has whole seconds, so 75.8 and 75.2 both give 01:15, and only the first of them
        // sets it.
        if ((int)remainingTime.TotalSeconds == _shownSeconds)
            return;

        _shownSeconds = (int)remainingTime.TotalSeconds;
        sign.TextCooldown.Value = remainingTime.ToString(@"mm\:ss");
    }
}
