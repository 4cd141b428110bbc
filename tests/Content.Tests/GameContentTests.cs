/*
 * Registers an asset before loading begins, then checks that the resulting failure surfaces from
 * AddTo and names the path of that asset.
 */
using Game.Tables;

namespace Content.Tests;

public sealed class GameContentTests
{
    [Fact]
    public void What_fails_while_the_window_opens_is_named_when_the_game_begins()
    {
        var assets = new Assets();
        assets.Add("Game/Currency/Wood", new CurrencyData { Name = "Wood" });
        GameContent.Begin(assets);
        var fault = Assert.Throws<ArgumentException>(() => GameContent.AddTo(assets));
        Assert.Contains("'Game/Currency/Wood'", fault.Message);
    }
}
