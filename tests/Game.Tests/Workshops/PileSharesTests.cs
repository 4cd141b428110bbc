using Game.Tables;
using Game.Workshops;

namespace Game.Tests.Workshops;

public sealed class PileSharesTests
{
    [Theory]
    [InlineData(10, "Coin 25", "Coin 2 2 2 2 2 2 2 2 2 7")]
    [InlineData(10, "Coin 94, Plank 6", "Coin 11 11 11 11 11 11 11 17, Plank 6")]
    [InlineData(10, "Coin 30, Plank 10", "Coin 3 3 3 3 3 3 3 9, Plank 5 5")]
    [InlineData(4, "Coin 7, Plank 2, Coin 3", "Coin 3 3 4, Plank 2")]
    [InlineData(1, "Coin 5, Plank 5", "Coin 5, Plank 5")]
    [InlineData(5, "Coin 2, Plank 2, Wood 2", "Coin 1 1, Plank 1 1, Wood 2")]
    [InlineData(10, "Coin 0", "")]
    public void A_few_pieces_hold_everything(int maxVisualAmount, string amounts, string pieces)
    {
        var pile = PileShares.ConvertToMaxVisualAmount(amounts.Split(", ").Select(static amount => amount.Split(' '))
            .Select(static words => new CurrencyAmount(new CurrencyData { Name = words[0] }, long.Parse(words[1]))),
            maxVisualAmount);

        Assert.Equal(pieces, string.Join(", ", pile.GroupBy(static piece => piece.Id)
            .Select(static kind => $"{kind.Key} {string.Join(' ', kind.Select(static piece => piece.Amount))}")));
    }
}
