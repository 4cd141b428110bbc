using Content.Screens;
using Content.Theme;
using Game.World;

namespace Content.Places;

/// <summary>
/// Content of a zone's sign, with a board that opens when the hero is near. The board is on the stone, or beside it while he
/// stands on it.
/// </summary>
internal abstract class ZoneSignContent(SceneComponent board) : SceneComponent
{
    /// <summary>Distance between the board and the lower edge of the sheet, in UI units.</summary>
    private const float BoardMargin = 24;

    /// <summary>Height of the centre of the stone above the lower edge of the sheet, in UI units.</summary>
    protected const float Middle = 90;

    private TriggerZone? _zone;

    protected SceneComponent Board { get; } = board.At(Side.Bottom, 0, BoardMargin);

    /// <summary>Whether the board is open.</summary>
    public bool IsOpen
    {
        get;
        set
        {
            field = value;
            Arrange();
        }
    }

    /// <summary>Whether the board is beside the stone instead of on it.</summary>
    public bool IsBesideStone { get; set; }

    /// <summary>Whether nothing is visible on the stone, so that other signs may cover it.</summary>
    public virtual bool IsBlank => false;

    /// <summary>Whether the board would have any content.</summary>
    public virtual bool HasContent => true;

    /// <summary>Whether the board only opens when the hero stands on the stone.</summary>
    public virtual bool IsForVisitors => false;

    protected TriggerZone Zone => _zone ??= Object.GetInParents<TriggerZone>()!;

    /// <summary>Creates a text for the board that says how something is paid, or what for.</summary>
    protected static Text Advice(string key)
    {
        var text = Labels.Bright("", 38).Localized(key).Wide(WorldBoards.Width - 40);
        text.Wraps = true;
        text.Alignment = Side.Center;
        text.MinSize = 30;
        return text;
    }

    protected virtual void Arrange() => Board.Object.Active = IsOpen;

    protected override void OnUpdate() => Board.RectOf().AnchoredPosition = new Vector2(0, BoardFoot);

    protected float BoardFoot => IsBesideStone ? BoardMargin : MathF.Max(BoardMargin, Middle - Board.RectOf().Height / 2);
}
