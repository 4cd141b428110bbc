/*
 * Checks how a click on an enemy island is understood when the clicked thing can't simply be
 * walked to or something else is near it. Each test opens an island, removes the enemies or
 * barriers that would disturb it, walks the hero to a known place and clicks once, on a world
 * position or on the arrow on the screen. The effect then has to follow within a few seconds
 * without more input: a chest vanishes, a building loses health, the victory screen opens or the
 * hero stands at the expected place.
 */
using Content.Models.Landmarks;
using Content.Units;
using Game.Battle;
using Game.Harvest;
using Game.UiViews;
using Game.Units;
using Game.World;

namespace Content.Tests.Play;

public sealed class IslandClickTests
{
    /// <summary>The nearest place for him is a corner from which he can't reach it.</summary>
    [Fact]
    public void A_click_on_the_infirmary_makes_the_hero_attack_it()
    {
        using var player = new HomePlayer(first: "island_05");
        player.WalkTo(player.PositionOf("Battle zone"));
        player.Play(2);
        player.StartBattle();
        player.Play(2);
        var infirmary = player.All<OcSquadRepair>()[0].Get<OcBuildingTarget>()!;

        player.ClickAt(infirmary.Transform.Position + new Vector3(0, 1, -1.5f));
        // Lost health is the proof, since merely arriving beside the building would not show that
        // he attacks it.
        player.WaitUntil(() => infirmary.CurrentHealth < infirmary.MaxHealth, atMost: 6);
    }

    [Fact]
    public void A_click_on_the_gold_beside_a_chest_leads_to_the_chest()
    {
        using var player = new HomePlayer(first: "island_10");
        var chest = player.All<CollectableObject>()[0];
        player.WalkTo(chest.Transform.Position + new Vector3(0, 0, -5));
        player.Play(1);
        // The gold is recognised by its mesh. The click goes to the heap instead of the chest, yet
        // both must be gone afterwards.
        var gold = player.All<MeshRenderer>().Find(static look => look.Mesh == Regalia.Heap)!;

        player.ClickAt(gold.Transform.Position + new Vector3(0, 0.2f, 0));
        player.WaitUntil(() => !chest.Exists(), atMost: 6);
        Assert.False(gold.Exists(), "The gold still lies there");
    }

    [Fact]
    public void A_click_on_a_chest_means_the_chest_although_an_enemy_stands_almost_in_front_of_it()
    {
        using var player = new HomePlayer(first: "island_01");
        player.StartBattle();
        player.Fell<OcBuildingTarget>(Raids.IsBarrier);
        var chest = player.All<CollectableObject>()[0];
        var position = chest.Transform.Position;
        player.WalkTo(position + new Vector3(0, 0, -6));
        player.Play(1);
        var view = player.View;

        var raider = player.Raiders.First(static unit => !unit.IsStationary);
        player.RunInFrame(() =>
        {
            // The offset is turned by the heading of the view, so the raider stands 3 units before
            // the chest and 0.4 to the side as seen by the camera, whichever way it looks.
            raider.Transform.Position = position + Vector3.Transform(new Vector3(0.4f, 0, -3), view.Heading);
            // Without his logic he doesn't walk away from that place before the click, but he
            // stays in the lists of characters.
            player.GetService<ICharactersController>().DisableCharacterLogic(raider, removeFromLists: false);
        });

        player.ClickAt(position + new Vector3(0, 0.5f, 0));
        player.WaitUntil(() => !chest.Exists(), atMost: 5);
    }

    [Fact]
    public void One_click_on_the_arrow_leads_round_all_rocks_into_the_captured_castle()
    {
        using var player = new HomePlayer(first: "island_13");
        player.StartBattle();
        player.Fell<OcBuildingTarget>();
        player.FellRaiders();

        player.WalkTo(new Vector3(9, 0, -18));
        var arrow = player.Loop.Module<ArrowPriority>();
        // The pattern also fails while no arrow is visible at all, so the click below can't go to
        // empty bounds.
        player.WaitUntil(() => arrow.Visible is { VisibleBounds.IsEmpty: false }, atMost: 20);

        // People need a moment to react to the arrow.
        player.Play(0.2);
        player.Input.Click(arrow.Bounds.Center);
        // The single click has to bring him the whole way, as nothing steers him while this waits.
        player.WaitForScreen<UiVictoryView>(atMost: 15);
    }

    [Theory]
    [InlineData(1, -12.6f, -7.4f, 5.7f)]
    [InlineData(0, -6, 1.1f, 2.2f)]
    [InlineData(1, -12.6f, -0.8f, 5.2f)]
    public void A_click_beyond_the_parapet_of_a_bridge_leads_there_by_way_of_its_end(float x, float z,
        float toX, float toZ)
    {
        using var player = new HomePlayer(first: "island_20");
        player.StartBattle();
        player.Fell<OcBuildingTarget>();
        player.Play(0.5);
        player.FellRaiders();
        player.WalkTo(new Vector3(x, 0, z));
        player.Play(3);
        var court = new Vector3(toX, 1.7f, toZ);

        player.ClickAt(court);
        player.Play(8);
        // After 8 seconds he must be within 1.5 units of the clicked position; if he had stopped
        // at the parapet, he would be farther away.
        Assert.True(player.DistanceTo(court) < 1.5f, $"He is at {player.Hero.Transform.Position:0.0}");
    }

    /// <param name="height">Height of the clicked position above the gate's archer.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_click_on_a_tower_of_an_open_gate_or_its_archer_does_not_lead_through_the_gate(float height)
    {
        using var player = new HomePlayer(first: "island_06");
        var archer = player.All<WallGuard>().MinBy(guard => player.DistanceTo(guard.Transform.Position))!
            .Transform.Position;
        player.WalkTo(archer - new Vector3(0, 0, 8));
        player.Play(1);

        player.ClickAt(archer + new Vector3(0, height, 0));
        player.Play(5);
        // He starts about 8 units before the archer. At least -4 shows that he followed the click
        // towards the gate, and at most 0.5 that he didn't walk through it.
        Assert.InRange(player.Hero.Transform.Position.Z - archer.Z, -4, 0.5f);
    }
}
