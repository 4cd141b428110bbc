namespace Game.Goods;

/// <summary>What the hero could leave with one press where he stands.</summary>
/// <param name="goods">How much of each fits now, or is still to go once he has pressed it.</param>
/// <param name="priceOf">What one of a good brings; 0 where it is no sale.</param>
public sealed class GoodsLot(IReadOnlyList<CurrencyAmount> goods, Func<string, long> priceOf)
{
    public IReadOnlyList<CurrencyAmount> Goods => goods;

    public bool IsSale => goods.Any(good => priceOf(good.Id) > 0);

    public long Coins => goods.Sum(good => good.Amount * priceOf(good.Id));

    /// <summary>A hand asks him to press it.</summary>
    public bool Beckons { get; set; }

    /// <summary>He is giving it for as long as he stands there, and can't press it again: a double click means one thing.</summary>
    public bool IsPressed { get; set; }

    /// <summary>Seconds until it can be pressed again. Whoever clicks on meant what he has just given, not what is left.</summary>
    public float Pause { get; set; }

    /// <summary>It can be pressed.</summary>
    public bool IsOpen => !IsPressed && !IsEmpty && Pause <= 0;

    /// <summary>There is something to read on it.</summary>
    public bool IsShown => IsOpen || IsPressed;

    /// <summary>He has given it, or it is no longer wanted.</summary>
    public bool IsEmpty => goods.All(static good => good.Amount == 0);
}
