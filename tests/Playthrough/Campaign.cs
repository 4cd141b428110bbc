using Content.Tests.Play;
using Game.UiViews;

namespace Playthrough;

/// <summary>Conquers the islands in order within one game, with the soldiers that the barracks at home have trained.</summary>
internal static class Campaign
{
    public const int Islands = 10;

    /// <summary>Defeats in a row after which the run ends.</summary>
    private const int MaxDefeats = 3;

    /// <returns>Whether all islands were conquered without errors.</returns>
    public static bool Win(int islands)
    {
        using var player = new HomePlayer();
        var captain = new Captain(player);
        var variation = new PlayerVariation(1);
        var defeatsInARow = 0;
        var island = 0;
        while (island < islands && defeatsInARow < MaxDefeats)
        {
            var strength = Strength.Expected[island];
            BattleSimulation.Train(player, strength);
            GoToPier(player);
            if (!captain.Embark())
            {
                // Travelling costs energy, which comes back over time. The hero has to leave the pier and step onto it again.
                player.WalkTo(player.Hero.Transform.Position + new Vector3(0, 0, 6));
                player.Play(120);
                continue;
            }

            Console.WriteLine($"{island + 1,2} {BattleSimulation.Fight(player, strength, variation)}");
            if (captain.GoHome())
            {
                island++;
                defeatsInARow = 0;
            }
            else
            {
                defeatsInARow++;
            }
        }

        foreach (var error in player.Errors.Distinct())
            Console.WriteLine(error);
        return defeatsInARow == 0 && player.Errors.Count == 0;
    }

    private static void GoToPier(HomePlayer player)
    {
        while (player.Screen<UiBattleActivateView>() is not { } offer || !player.CanPress(offer.ButtonBattleActivateTravel))
        {
            // A message may interrupt the walk, or cover the button.
            if (!player.CloseMessage())
                player.WalkTo(player.PositionOf("Journey zone"));
            player.Play(2);
        }
    }
}
