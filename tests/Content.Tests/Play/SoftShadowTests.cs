/*
 * Checks that the soft shadows of hero, stall and a harvestable object follow the global switch,
 * and that a building's level matters as well. The shadows are fetched once and read again after
 * each change.
 */
using Game.Harvest;
using Game.Levels;

namespace Content.Tests.Play;

public sealed class SoftShadowTests : IDisposable
{
    private readonly HomePlayer _player = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Soft_shadows_lie_below_all_that_stands_once_they_are_switched_on()
    {
        _player.Play(2);
        var stall = _player.Building("BuildingStall1");
        SceneObject?[] shadows = [_player.Hero.Shadow, stall.Shadow, _player.All<InteractiveObject>()[0].Shadow];
        Assert.All(shadows, static shadow => Assert.False(shadow!.Active));

        Switch(true);
        Assert.All(shadows, static shadow => Assert.True(shadow!.Active));

        // At level 0 nothing stands there, so the shadow goes although the switch is on.
        stall.SetLevel(0);
        Assert.False(stall.Shadow!.Active);

        stall.SetLevel(1);
        Assert.True(stall.Shadow.Active);

        Switch(false);
        // A new level must not bring a shadow back while the switch is off.
        stall.SetLevel(2);
        Assert.All(shadows, static shadow => Assert.False(shadow!.Active));
    }

    private void Switch(bool isEnabled)
    {
        _player.GetService<IFakeShadowController>().SetShadowEnable(isEnabled);
        _player.GetService<IFakeShadowController>().UpdateShadowState();
    }
}
