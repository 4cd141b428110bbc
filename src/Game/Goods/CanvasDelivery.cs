using Game.Ui;
using Game.World;

namespace Game.Goods;

/// <summary>Lists what the hero could leave here. Each line is pressed by itself.</summary>
public sealed class CanvasDelivery : CanvasTriggerZone
{
    public required UiCollection<UiGoodsLotView> Lines { get; init; }

    public Func<IReadOnlyList<GoodsLot>> Find { get; set; } = static () => [];

    public Action<GoodsLot>? Press { get; set; }

    /// <summary>It says for how much.</summary>
    public bool IsSale { get; private set; }

    /// <summary>To be called while somebody reads it.</summary>
    public void Refresh()
    {
        var lots = Find();
        IsSale = lots.Any(static lot => lot.Coins > 0);
        Lines.Resize(lots.Count);
        for (var i = 0; i < lots.Count; i++)
            Lines.GetItems()[i].Set(lots[i], Press);
    }
}
