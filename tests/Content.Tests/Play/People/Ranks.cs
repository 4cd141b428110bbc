using Game.Tables;
using Game.UiViews;
using Game.World;

namespace Content.Tests.Play;

internal static class Ranks
{
    /// <summary>Gives a new player the experience that a level needs.</summary>
    public static void Deserve(this HomePlayer player, int level)
    {
        var neededExperience = player.GetService<GameData>().GetDataBase<LevelsData>().GetTotalExperienceForLevel(level);
        player.Give("Xp", neededExperience - player["Xp"]);
    }

    /// <summary>Gives the experience for a level, and closes the message of each level up to it.</summary>
    public static void RiseTo(this HomePlayer player, int level)
    {
        player.Deserve(level);
        for (var reached = 2; reached <= level; reached++)
            player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks, atMost: 20);
    }
}
