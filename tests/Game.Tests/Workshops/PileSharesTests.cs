/*
 * Splits amounts into pieces and compares them, grouped by currency, with a written list, so
 * pieces of one currency may lie anywhere in the pile but must keep their own order.
 */
using Game.Tables;
using Game.Workshops;

namespace Game.Tests.Workshops;

public sealed class PileSharesTests
{
    /// <summary>
    /// Coin 25 in ten pieces gives 25 / 10 = 2 for nine of them, and the last takes the remaining
    /// 25 - 18 = 7, so rounding loses nothing.
    /// </summary>
    [Theory]
    [InlineData(10, "Coin 25", "Coin 2 2 2 2 2 2 2 2 2 7")]
    [InlineData(10, "Coin 94, Plank 6", "Coin 11 11 11 11 11 11 11 17, Plank 6")]
    [InlineData(10, "Coin 30, Plank 10", "Coin 3 3 3 3 3 3 3 9, Plank 5 5")]
    [InlineData(4, "Coin 7, Plank 2, Coin 3", "Coin 3 3 4, Plank 2")]
    [InlineData(1, "Coin 5, Plank 5", "Coin 5, Plank 5")]
    [InlineData(5, "Coin 2, Plank 2, Wood 2", "Coin 1 1, Plank 1 1, Wood 2")]
    [InlineData(10, "Coin 0", "")]
    public void The_whole_amount_is_divided_among_a_few_visible_pieces(int maxVisualAmount, string amounts, string pieces)
    {
        var pile = PileShares.ConvertToMaxVisualAmount(amounts.Split(", ").Select(Parse), maxVisualAmount);

        var piecesByCurrency = pile.GroupBy(static piece => piece.Id)
            .Select(static group => $"{group.Key} {string.Join(' ', group.Select(static piece => piece.Amount))}");
        Assert.Equal(pieces, string.Join(", ", piecesByCurrency));
    }

    private static CurrencyAmount Parse(string text)
    {
        var words = text.Split(' ');
        return new CurrencyAmount(new CurrencyData { Name = words[0] }, long.Parse(words[1]));
    }
}
