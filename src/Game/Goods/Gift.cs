namespace Game.Goods;

/// <summary>
/// Something that the player has been given. The saved game has it already; his counter shows it as soon as a screen has let it
/// fly there. Only rules give, in the same step in which they strike out what it was for.
/// </summary>
public sealed class Gift
{
    internal Gift(CurrencyAmount goods) => Goods = goods;

    public CurrencyAmount Goods { get; }
}
