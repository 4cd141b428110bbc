using Engine.Scenes;
using Game.Units;
using Game.World;
using R3;

namespace Game.Goods;

/// <summary>
/// Where something is taken from the hero, he gives it by standing there. Nobody loses anything while he works, or while the
/// player looks elsewhere.
/// </summary>
public sealed class FreeHands(IInputProvider input, ITargetCameraController camera,
    ICharactersController charactersController)
{
    /// <summary>He gives nothing, though he stands there.</summary>
    public bool AreFull => camera.IsBlockFollowToLeader || input.IsMoveBlocked
        || charactersController.PlayerMain is { IsAtWork: true };

    /// <summary>Whoever stands there and clicks on the open sign, or presses Enter, needn't wait.</summary>
    public void Connect(TriggerZone zone)
    {
        (zone.IsBusy, zone.IsChosen) = (() => AreFull, () => input.Chosen == zone);
        zone.CanvasTriggerZone?.ButtonPay?.Clicked.Subscribe(_ =>
        {
            // Who presses a key while the camera flies wants it to come back.
            if (AreFull)
                return;
            input.Choose(zone);
            zone.Agree();
        }).EndWith(zone);
    }
}
