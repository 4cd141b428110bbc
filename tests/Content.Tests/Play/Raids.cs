using Game.App;
using Game.Battle;
using Game.UiViews;
using Game.Units;

namespace Content.Tests.Play;

/// <summary>Shortcuts for tests that need an island to be taken, but don't test the battle.</summary>
internal static class Raids
{
    /// <summary>Sails to the next island with all soldiers.</summary>
    /// <param name="first">Called at the moment of departure.</param>
    public static void Sail(this HomePlayer player, Action? first = null)
    {
        player.RunInFrame(() =>
        {
            first?.Invoke();
            player.GetService<ArmyTransfer>().Write();
            player.GetService<ISceneController>().LoadTravelLevel(player.GetService<ISceneController>().CurrentLevelIndex);
        });
        player.WaitUntil(() => player.Has("Battle zone"), atMost: 30);
        player.Play(8);
    }

    public static void TakeIsland(this HomePlayer player)
    {
        player.StartBattle();
        player.Fell<OcBuildingTarget>();
        player.FellRaiders();
        player.Play(2);
        player.WalkTo(player.PositionOf("Capture zone"));
        player.WaitForScreen<UiVictoryView>();
    }

    /// <summary>Whether a building is a wall or gate that blocks the path to the castle.</summary>
    public static bool IsBarrier(OcBuildingTarget building) => building.Object.Name.Contains("barrier");

    public static void FellRaiders(this HomePlayer player) =>
        player.Fell<CharacterView>(static unit => unit is { IsEnemy: true, HasInit: true });

    /// <summary>Defeats all matching units or buildings, however strong they are.</summary>
    public static void Fell<T>(this HomePlayer player, Predicate<T>? isMeant = null) where T : SceneComponent, ITargetDamage =>
        player.RunInFrame(() => player.All<T>().FindAll(isMeant ?? (static _ => true))
            .ForEach(static one => one.TakeDamage(1e6f)));
}
