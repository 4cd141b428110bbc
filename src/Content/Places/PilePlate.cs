using Content.Theme;
using Game.World;

namespace Content.Places;

/// <summary>
/// Shows the kind and amount of the goods in a pile to a hero who is near. It is hidden while he can't take any.
/// </summary>
internal sealed class PilePlate : ZoneSignContent
{
    public PilePlate() : base(WorldBoards.Strip())
    {
        var cell = WorldBoards.Cell();
        View = new UiCanvasCollectView(cell.TextAmount, cell.Icon);
        this.Stretched().With(Board.With(cell));
        Arrange();
    }

    public UiCanvasCollectView View { get; }

    /// <inheritdoc/>
    public override bool IsBlank => !IsOpen || !HasContent;

    /// <inheritdoc/>
    public override bool HasContent => View.TextTriggerZone.Value is not ("" or "0") && Zone.IsUseful?.Invoke() != false;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Board.Object.Active = IsOpen && HasContent;
    }
}
