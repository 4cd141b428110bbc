using Content.Theme;
using Game.World;

namespace Content.Places;

/// <summary>
/// Shows the kind and amount of the goods in a pile to a hero who is near. It is hidden while the pile is empty.
/// </summary>
internal sealed class PilePlate : ZoneSignContent
{
    public PilePlate() : base(WorldBoards.Strip())
    {
        var line = WorldBoards.Cell();
        View = new UiCanvasCollectView(line.TextAmount, line.Icon);
        this.Stretched().With(Board.With(line));
        Arrange();
    }

    public UiCanvasCollectView View { get; }

    /// <inheritdoc/>
    public override bool IsBlank => !IsOpen || !HasContent;

    /// <inheritdoc/>
    public override bool HasContent => View.TextTriggerZone.Value is not ("" or "0");

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Board.Object.Active = IsOpen && HasContent;
    }
}
