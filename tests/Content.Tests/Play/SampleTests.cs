using Engine.Loop;
using Engine.Storage;
using Game.Online;
using Game.Rewards;
using Game.UiViews;

namespace Content.Tests.Play;

/// <summary>The game with a publisher's service, as its samples show it.</summary>
public sealed class SampleTests : IDisposable
{
    private readonly HomePlayer _player;

    public SampleTests()
    {
        var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        File.WriteAllText(loop.Module<DataFolder>().Combine(ServiceSettings.FileName), """{"HasSamples": true}""");
        _player = new HomePlayer(loop);
    }

    public void Dispose() => _player.Dispose();

    [Fact]
    public void What_lies_about_is_for_who_watches_to_the_end_or_has_a_ticket()
    {
        var zone = _player.All<OcRwChest>()[0].ActivateTriggerZone!;
        _player.Building("BuildingSawmill").LevelUp(setLevel: 1);
        _player.WaitUntil(() => zone.Object.IsActiveInHierarchy, atMost: 20);
        _player.Play(10);
        _player.WalkTo(zone.Transform.Position);
        _player.Press<UiChestReward>(static offer => offer.ButtonReward.Button, atMost: 5);
        _player.Press<UiSampleAdView>(static card => card.ButtonClose);
        _player.Play(2);
        Assert.True(zone.Object.IsActiveInHierarchy, "he has it for nothing");

        _player.Press<UiChestReward>(static offer => offer.ButtonReward.Button);
        _player.WaitUntilClosed<UiSampleAdView>();
        _player.WaitUntil(() => !zone.Object.IsActiveInHierarchy, atMost: 2);
    }
}
