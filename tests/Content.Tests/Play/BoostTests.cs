/*
 * Follows the boost that triples the damage to objects, from the buff service itself to the two
 * ways a player gets it: the chest on the map and the offer during a mission. IBuffService tells
 * whether the effect runs, and the tests compare that with the hero's attributes, the HUD icon,
 * the tickets or the analytics events. Both offers end in the same UiRwChestHarvestBoostView,
 * whose reward button grants the effect.
 */
using Game.Buffs;
using Game.Buildings;
using Game.Missions;
using Game.Online;
using Game.Rewards;
using Game.Saves;
using Game.Ui;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class BoostTests
{
    [Fact]
    public void A_boost_makes_blows_three_times_as_strong_until_its_time_is_over()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var buffs = player.GetService<IBuffService>();
        var attributes = player.GetService<AttributeContext>();
        buffs.AddEffect(EBuffType.IncreaseObjectDamage);
        player.Play(9.5);
        Assert.Equal(3, attributes.PlayerEntity!.ObjectDamage.Mul);
        // The clock shows 81 seconds after 9.5 have passed, which fits a boost of 90 seconds whose
        // remaining 80.5 are rounded up.
        Assert.Equal("01:21", player.Shown<UiBuffIconItemView>()!.TimerText.Value);

        // A second boost replaces the first one.
        buffs.AddEffect(EBuffType.IncreaseObjectDamage);
        player.Play(1);
        // The factor stays 3 and doesn't grow to 6 or 9, so the second effect isn't stacked on the
        // first.
        Assert.Equal(3, attributes.PlayerEntity!.ObjectDamage.Mul);
        Assert.True(buffs.HasEffect(EBuffType.IncreaseObjectDamage));

        // Together with the second above, 91 seconds have passed since the second boost began,
        // just enough for it to end.
        player.Play(90);
        Assert.Equal(1, attributes.PlayerEntity!.ObjectDamage.Mul);
        Assert.False(buffs.HasEffect(EBuffType.IncreaseObjectDamage));
        Assert.Null(player.Shown<UiBuffIconItemView>());
    }

    [Fact]
    public void A_chest_of_strength_gives_the_boost_for_nothing()
    {
        using var player = new HomePlayer();
        // The ticket is given to prove that the boost doesn't cost it: the count must still be 1
        // after the reward.
        player.Give("Tickets", 1);
        var zone = player.All<OcRwChest>().Find(static chest => chest.FeatureType == EFeatureUnlockType.RwChestHarvestBoost)!
            .ActivateTriggerZone!;
        // The chest's zone is awaited after the Porters' Lodge has been built, and the messages
        // that follow are closed so that none stops the walk.
        player.Building("BuildingPorters").LevelUp(setLevel: 1);
        player.WaitUntil(() => zone.Object.IsActiveInHierarchy, atMost: 20);
        player.Play(10);
        player.CloseAllMessages();

        player.WalkTo(zone.Transform.Position);
        player.Press<UiRwChestHarvestBoostView>(static offer => offer.ButtonReward.Button, atMost: 5);
        player.WaitUntil(() => player.GetService<IBuffService>().HasEffect(EBuffType.IncreaseObjectDamage), atMost: 2);
        // Taking the reward uses up the chest, so its zone must vanish.
        player.WaitUntil(() => !zone.Object.IsActiveInHierarchy, atMost: 2);
        Assert.Equal(1, player["Tickets"]);

        // The same boost is offered in the HUD, also while there is no chest on the map.
        player.Play(100);
        // The 100 seconds before outlast the first boost, so the effect awaited below can come
        // from this second offer alone.
        player.RunInFrame(() => player.GetService<IUiRwChestHarvestBoostPresenter>()
            .Open(player.GetService<IBuildingsProvider>().GetRwChestHarvestBoost()!));

        player.Press<UiRwChestHarvestBoostView>(static offer => offer.ButtonReward.Button, atMost: 5);
        player.WaitUntil(() => player.GetService<IBuffService>().HasEffect(EBuffType.IncreaseObjectDamage), atMost: 2);
        player.Play(0.3);
        Assert.False(player.Has("Chest"), "a chest is opened that isn't there");
    }

    [Fact]
    public void The_boost_is_offered_when_a_plot_has_to_be_cleared()
    {
        using var player = new HomePlayer();
        player.Building("BuildingPorters").LevelUp(setLevel: 1);
        player.RiseTo(4);
        player.CloseMessagesFor(40);
        var missions = player.GetService<IMissionsController>();

        // Normally the boost is offered after ten minutes. The mission brings that forward.
        player.GetService<IGameDataController>().CurrentGameData.LevelVo.RwUiOffer.LastUsedTime -= 300;
        player.BeginMission(MissionTypes.BuildBuildingX, "BuildingSawmill");
        // The mission asks for a sawmill, but its plot is still overgrown, so the current mission
        // becomes the one of clearing it.
        player.WaitUntil(() => missions.CurrentMission is MissionUnlockBuildingByDestroyResourceX, atMost: 5);

        // First the camera shows what has to be cleared, and returns.
        player.CloseMessagesFor(7);
        var steps = new List<object>();
        // The subscription has to exist before the offer opens, or the "show" event would be
        // missed. It lives until the end of the test.
        using var _ = player.GetService<SignalBus>().Subscribe<SignalAnalyticsCustomSend>(signal =>
        {
            // Events without a "place" give null here and are skipped, where the indexer would
            // throw.
            if (signal.EventData.GetValueOrDefault("place") is AdPlacement.AdRewardedUiHarvestBoost)
                steps.Add(signal.EventData["action_type"]);
        });

        player.Press<UiOfferResourcesButtonView>(static offer => offer.Button, atMost: 60);
        player.Press<UiRwChestHarvestBoostView>(static offer => offer.ButtonReward.Button, atMost: 5);
        player.WaitUntil(() => player.GetService<IBuffService>().HasEffect(EBuffType.IncreaseObjectDamage), atMost: 8);
        // The comparison covers order and number, so an event that is sent twice fails as well.
        Assert.Equal(["show", "click", "claim", "income"], steps);
    }
}
