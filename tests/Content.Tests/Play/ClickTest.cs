using Game.Goods;
using Game.Tables;

namespace Content.Tests.Play;

/// <summary>Tests what the hero does after a click.</summary>
public abstract class ClickTest : IDisposable
{
    protected HomePlayer Player { get; } = new();

    protected GameLoop Loop => Player.Loop;

    public void Dispose() => Player.Dispose();

    /// <summary>Drops a coin that is visible at a point of the screen.</summary>
    /// <param name="behind">Distance from the clicked point, away from the camera, in world units.</param>
    protected LootAnimation LayCoin(Vector2 screenPoint, float behind = 0)
    {
        var view = Player.View;
        var coin = DropCoins(7, PositionAt(view, screenPoint));
        Player.Play(0.6);
        Player.RunInFrame(() => coin.Transform.Position =
            PositionAt(view, screenPoint, coin.Transform.Position.Y) + new Vector3(0, 0, behind));
        return coin;
    }

    protected LootAnimation DropCoins(int amount, Vector3 position)
    {
        var money = Player.GetService<ICurrencyController>().GetCurrencyDataById("RegularCoins")!;
        LootAnimation coin = null!;
        Player.RunInFrame(() => coin = Player.GetService<CurrencyFlights>()
            .DropOnTheGround(new CurrencyAmount(money, amount), position, shouldStack: false));
        return coin;
    }

    /// <summary>Returns the position at a height that is visible at a point of the screen.</summary>
    protected static Vector3 PositionAt(CameraView view, Vector2 screenPoint, float height = 0)
    {
        var direction = view.DirectionThrough(screenPoint);
        return view.Position + direction * ((height - view.Position.Y) / direction.Y);
    }
}
