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
        var whims = new PlayerVariation(1);
        var losses = 0;
        for (var island = 0; island < islands && losses < MaxDefeats;)
        {
            var strength = BattleSimulation.Expected[island];
            BattleSimulation.Train(player, strength);
            while (player.Screen<UiBattleActivateView>() is not { } offer || !player.CanPress(offer.ButtonBattleActivateTravel))
            {
                // A message may interrupt the walk to the pier, or cover the button.
                if (!player.CloseMessage())
                    player.WalkTo(player.PositionOf("Journey zone"));
                player.Play(2);
            }

            if (!captain.Embark())
            {
                // Travelling costs energy, which comes back over time. The hero has to leave the pier and step onto it again.
                player.WalkTo(player.Hero.Transform.Position + new Vector3(0, 0, 6));
                player.Play(120);
                continue;
            }

            Console.WriteLine($"{island + 1,2} {BattleSimulation.Fight(player, strength, whims)}");
            (island, losses) = captain.GoHome() ? (island + 1, 0) : (island, losses + 1);
        }

        foreach (var error in player.Errors.Distinct())
            Console.WriteLine(error);
        return losses == 0 && player.Errors.Count == 0;
    }
}
