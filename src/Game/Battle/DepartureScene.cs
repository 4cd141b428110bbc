using Game.Buildings;
using Game.Units;
using Game.World;

namespace Game.Battle;

/// <summary>Plays the departure of the ship before the player leaves home.</summary>
public sealed class DepartureScene(ICharactersController charactersController,
    ICameraHighlightController cameraHighlightController, GameLoop loop)
{
    private const int MaxPassengers = 5;

    /// <summary>
    /// Seconds at the beginning in which input is ignored. It can still belong to the button that started the journey.
    /// </summary>
    private const double InputDelaySeconds = 0.5;

    /// <param name="complete">Called when the ship is far enough away, or as soon as the player presses anything.</param>
    public void Play(Action complete)
    {
        if (loop.Stage.Find<JourneyShip>() is not { } ship || charactersController.PlayerMain is not { } hero)
        {
            complete();
            return;
        }

        // Highlights that are still waiting are shown when the player is back.
        cameraHighlightController.SetHasOtherProcess();
        cameraHighlightController.MoveCameraToMainPlayer();

        var crew = charactersController.Players.Where(unit => unit != hero && unit.Exists()).Take(MaxPassengers - 1)
            .Prepend(hero).ToList();
        crew.ForEach(unit => charactersController.DisableCharacterLogic(unit, removeFromLists: false));
        loop.Stage.FindAll<TargetIndicatorBase>().ForEach(static arrow => arrow.Show(false));

        var startTime = loop.Clock.Time;
        var departureSeconds = ship.CastOff([.. crew.Select(static unit => unit.Object)]);
        TimedCall? endCheck = null;
        endCheck = loop.Timers.EveryFrame(() =>
        {
            var elapsedSeconds = loop.Clock.Time - startTime;
            var isSkipped = elapsedSeconds >= InputDelaySeconds && loop.Module<InputDevices>().Now.IsTouched;
            if (elapsedSeconds < departureSeconds && !isSkipped)
                return;

            endCheck!.Kill();
            complete();
        }).EndWith(ship);
    }
}
