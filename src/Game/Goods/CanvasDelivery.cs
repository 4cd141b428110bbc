using Game.Ui;
using Game.World;

namespace Game.Goods;

/// <summary>
/// Lists what the hero could leave here. Each line is pressed by itself, and stays where it is until he leaves: whoever
/// clicks again in one place never gives something else.
/// </summary>
public sealed class CanvasDelivery : CanvasTriggerZone
{
    /// <summary>Goods take that long to get there: until then people click on, as nothing seems to happen.</summary>
    private const float PauseSeconds = 1.5f;

    /// <summary>The lowest first. What comes later stands above it.</summary>
    public required UiCollection<UiGoodsLotView> Lines { get; init; }

    /// <summary>One for each line.</summary>
    public List<GoodsLot> Lots { get; } = [];

    /// <summary>Brings them up to date.</summary>
    public Action? Update { get; set; }

    public Action<GoodsLot>? Press { get; set; }

    /// <summary>It says for how much.</summary>
    public bool IsSale => Lots.Exists(static lot => lot.IsSale);

    /// <summary>To be called while somebody reads it.</summary>
    public void Refresh()
    {
        Update?.Invoke();
        foreach (var lot in Lots)
            lot.Pause = lot.IsEmpty ? PauseSeconds : lot.Pause - Clock.UnscaledDelta;
        Lines.Resize(Lots.Count);
        foreach (var (line, lot) in Lines.GetItems().Zip(Lots))
            line.Set(lot, Press);
    }

    /// <summary>What he has pressed of it and is still to leave.</summary>
    public CurrencyAmount? FindPressed(string good) => Lots.Where(static lot => lot.IsPressed)
        .SelectMany(static lot => lot.Goods).FirstOrDefault(part => part.Id == good);
}
