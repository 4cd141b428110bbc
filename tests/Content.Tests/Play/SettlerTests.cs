using System.Globalization;

namespace Content.Tests.Play;

public sealed class SettlerTests
{
    /// <summary>Half an hour of play takes a minute here: SETTLER_LEVEL=5 asks for it.</summary>
    private static readonly int Level =
        int.Parse(Environment.GetEnvironmentVariable("SETTLER_LEVEL") ?? "2", CultureInfo.InvariantCulture);

    [Fact]
    public void A_new_player_grows_by_what_his_own_hands_earn()
    {
        using var player = new HomePlayer();
        new Settler(player).Reach(Level, atMost: 600 * Level);
        Assert.Equal("", string.Join('\n', player.Errors));
    }
}
