using Game.Models.Buffs;
using Game.Services.Buffs;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class BoostTests
{
    [Fact]
    public void A_boost_makes_blows_three_times_as_strong_until_its_time_is_over()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var (buffs, attributes) = (player.Ask<IBuffService>(), player.Ask<AttributeContext>());
        buffs.AddEffect(EBuffType.IncreaseObjectDamage);
        player.Play(9.5);
        Assert.Equal(3, attributes.PlayerEntity!.ObjectDamage.Mul);
        Assert.Equal("01:21", player.Shown<UiBuffIconItemView>()!.TimerText.Value);

        // A second one takes the place of the first.
        buffs.AddEffect(EBuffType.IncreaseObjectDamage);
        player.Play(1);
        Assert.Equal(3, attributes.PlayerEntity!.ObjectDamage.Mul);
        Assert.True(buffs.HasEffect(EBuffType.IncreaseObjectDamage));
        player.Play(90);
        Assert.Equal(1, attributes.PlayerEntity!.ObjectDamage.Mul);
        Assert.False(buffs.HasEffect(EBuffType.IncreaseObjectDamage));
        Assert.Null(player.Shown<UiBuffIconItemView>());
        Assert.Equal("", string.Join('\n', player.Errors));
    }
}
