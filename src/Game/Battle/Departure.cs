using Game.Guide;
using Game.Units;

namespace Game.Battle;

/// <summary>Takes the hero and his men to the islands.</summary>
public abstract class JourneyShip : SceneComponent
{
    /// <param name="crew">The hero first. None of them has a will of his own any more.</param>
    /// <returns>Seconds until the clouds may close.</returns>
    public abstract double CastOff(IReadOnlyList<SceneObject> crew);
}

/// <summary>The last that is seen of home.</summary>
public sealed class Departure(ICharactersController charactersController, GameLoop loop)
{
    private const int MostAboard = 5;

    /// <summary>Seconds in which a press still belongs to the button that sent the ship.</summary>
    private const double Deaf = 0.5;

    /// <param name="complete">Closes the clouds. Whoever touches anything is off at once.</param>
    public void Play(Action complete)
    {
        if (loop.Stage.Find<JourneyShip>() is not { } ship || charactersController.PlayerMain is not { } hero)
        {
            complete();
            return;
        }

        var crew = charactersController.Players.Where(one => one != hero && one.Exists()).Take(MostAboard - 1)
            .Prepend(hero).ToList();
        crew.ForEach(one => charactersController.DisableCharacterLogic(one, removeFromLists: false));
        loop.Stage.FindAll<TargetIndicatorBase>().ForEach(static arrow => arrow.Show(false));
        var start = loop.Clock.Time;
        var seconds = ship.CastOff([.. crew.Select(static one => one.Object)]);
        TimedCall? wait = null;
        wait = loop.Timers.EveryFrame(() =>
        {
            var played = loop.Clock.Time - start;
            if (played < seconds && (played < Deaf || !loop.Module<InputDevices>().Now.IsTouched))
                return;
            wait!.Kill();
            complete();
        }).EndWith(ship);
    }
}
