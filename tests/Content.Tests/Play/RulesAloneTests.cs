/*
 * Plays the beginning, from the axe to the first customers, on the game's rules without its
 * screens. HomePlayer gets Play as the way to start a scene.
 */
using Content.Scenes;

namespace Content.Tests.Play;

public sealed class RulesAloneTests
{
    [Fact]
    public void The_first_trees_become_the_first_stall_without_any_screen()
    {
        using var player = new HomePlayer(play: Play);
        player.WalkToPickup("PickupAxe");
        player.WaitUntil(() => !player.Has("PickupAxe"), 4);
        player.Harvest("Wood", 12, atMost: 60);
        var stall = player.Building("BuildingStall1");

        player.Pay(stall);
        player.WaitUntil(() => stall.Level == 1, 10);
        player.WaitUntil(() => player.Customers > 0, 10);
    }

    private static void Play(Scene scene, Container project)
    {
        // Fake.For is the container's fallback for what LogicScene doesn't install; both are in
        // place before Start.
        var container = new Container(scene, project) { Fallback = Fake.For };
        LogicScene.Install(container);
        container.Start();
    }
}
