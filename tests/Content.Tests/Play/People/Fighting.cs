using Game.UiViews;
using Game.Units;

namespace Content.Tests.Play;

/// <summary>What a player does in a battle.</summary>
public static class Fighting
{
    /// <summary>
    /// Starts the battle on an island, at its trigger zone. Depending on the tables, no button has to be pressed there.
    /// </summary>
    public static void StartBattle(this HomePlayer player)
    {
        if (HasBegun())
            return;

        player.WalkTo(player.PositionOf("Battle zone"));
        player.Until(() => HasBegun() || IsOffered(), atMost: 5);
        if (!HasBegun())
            player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateBattle, atMost: 0);

        bool HasBegun() => player.GetService<ICharactersController>().HasBattleBegun;

        bool IsOffered() =>
            player.Screen<UiBattleActivateView>() is { } offer && player.CanPress(offer.ButtonBattleActivateBattle);
    }

    /// <summary>Walks to a position, where the hero attacks everything near him, and waits until he has healed.</summary>
    public static void FightAt(this HomePlayer player, Vector3 position)
    {
        player.WalkTo(position);
        player.Play(9);

        // The hero doesn't heal while he is being shot at, so waiting ends if he loses health.
        var health = 0f;
        player.Until(() =>
        {
            var previousHealth = health;
            health = player.HasHero ? player.Hero.Health.Value : 0;
            return health < previousHealth || (player.HasHero && health >= player.Hero.MaxHealth);
        }, 25);
    }
}
