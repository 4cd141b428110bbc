using Game.Tables;
using Game.UiViews;
using Game.World;

namespace Content.Tests.Play;

internal static class Ranks
{
    /// <summary>Gives a newcomer the experience that a level takes.</summary>
    public static void Deserve(this HomePlayer player, int level) =>
        player.Give("Xp", player.Ask<GameData>().GetDataBase<LevelsData>().GetTotalExperienceForLevel(level) - player["Xp"]);

    /// <summary>And closes the news of each level on the way.</summary>
    public static void RiseTo(this HomePlayer player, int level)
    {
        player.Deserve(level);
        for (var reached = 2; reached <= level; reached++)
            player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks, atMost: 20);
    }
}
