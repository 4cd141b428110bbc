using Content.Tests.Play;
using Game.UiViews;

namespace Playthrough;

/// <summary>
/// Takes one island after the other in a single game, with nobody but the soldiers whom his barracks at home have
/// trained.
/// </summary>
internal static class Campaign
{
    public const int Islands = 10;

    /// <summary>Who has lost that often won't win any more.</summary>
    private const int Attempts = 3;

    /// <returns>He has taken them all.</returns>
    public static bool Win(int islands)
    {
        using var player = new HomePlayer();
        var (captain, whims, losses) = (new Captain(player), new Whims(1), 0);
        for (var island = 0; island < islands && losses < Attempts;)
        {
            var strength = Conqueror.Expected[island];
            Conqueror.Train(player, strength);
            while (player.Screen<UiBattleActivateView>() is null)
            {
                // Good news may hold him up.
                if (!player.Answer())
                    player.WalkTo(player.Thing("Journey zone"));
                player.Play(2);
            }

            if (!captain.Embark())
            {
                // Strength comes back by itself, and who sails has to step onto the pier anew.
                player.WalkTo(player.Hero.Transform.Position + new Vector3(0, 0, 6));
                player.Play(120);
                continue;
            }

            Console.WriteLine($"{island + 1,2} {Conqueror.Fight(player, strength, whims)}");
            (island, losses) = captain.GoHome() ? (island + 1, 0) : (island, losses + 1);
        }

        foreach (var error in player.Errors.Distinct())
            Console.WriteLine(error);
        return losses == 0 && player.Errors.Count == 0;
    }
}
