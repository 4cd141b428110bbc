/*
 * Checks that UpgradeQueue starts paid upgrades one at a time and takes each payment only when its
 * building's turn comes. Payments and starts are written into one story, which Tells compares and
 * empties after each step.
 */
using Game.Buildings;
using Game.Tables;
using Game.World;

namespace Game.Tests.Buildings;

public sealed class UpgradeQueueTests : IDisposable
{
    private readonly Village _village = new();
    private readonly List<string> _story = [];

    public void Dispose() => _village.Dispose();

    [Fact]
    public void Buildings_rise_one_by_one_and_keep_their_payment_until_then()
    {
        foreach (var name in new[] { "Hut", "Mill", "Elsewhere" })
            _village.Plot(name);
        _village.Open();
        // The highlight counts as shown immediately, so only the queue itself can hold an upgrade
        // back.
        var camera = Fake.For<ICameraHighlightController>(
            (nameof(ICameraHighlightController.WaitBuildingHighlightComplete), (Action shown) => shown()));
        // The village's own signal bus would start the paid upgrade at once.
        var signals = new SignalBus();
        var queue = new UpgradeQueue(signals, _village.Container.Get<GameData>(), camera);
        queue.Initialize();
        signals.Subscribe<SignalStartBuildingUpgrade>(signal =>
            _story.Add($"{signal.Entity.BuildingView.BuildingView.BuildingData.Id} rises"));

        Pay("Hut");
        // Nothing is paid before the level is prepared.
        Tells("");
        signals.Fire<SignalLevelPrepareComplete>();
        Tells("Hut pays, Hut rises");
        Pay("Mill");
        // The second request for the same building must be ignored, which shows when the story
        // stays empty after Mill has ended.
        Pay("Mill");
        // The end of a building that is not the one rising must not let Mill start.
        End("Elsewhere");
        Tells("");
        Assert.True(queue.IsWaiting(_village["Mill"].Entity));
        End("Hut");
        Tells("Mill pays, Mill rises");
        End("Mill");
        Tells("");

        void Pay(string id) => queue.Add(_village[id].Entity, () => _story.Add($"{id} pays"));

        void End(string id) => signals.Fire(new SignalBuildingUpgrade(_village[id]));

        void Tells(string story)
        {
            Assert.Equal(story, string.Join(", ", _story));
            _story.Clear();
        }
    }
}
