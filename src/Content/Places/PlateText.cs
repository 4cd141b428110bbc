using Game.World;

namespace Content.Places;

/// <summary>
/// What a place says in numbers, on a board for a hero who is near. It stands on the stone, and beside it while he is
/// there.
/// </summary>
internal abstract class PlateText(SceneComponent board) : SceneComponent
{
    /// <summary>Between the board and the lower edge of the sheet.</summary>
    private const float Foot = 24;

    /// <summary>Of the stone, over the same edge.</summary>
    protected const float Middle = 90;

    private TriggerZone? _zone;

    protected SceneComponent Board { get; } = board.At(Side.Bottom, 0, Foot);

    /// <summary>The numbers can be read.</summary>
    public bool IsOpen
    {
        get;
        set
        {
            field = value;
            Arrange();
        }
    }

    /// <summary>The board stands beside the stone, and not in the middle of it.</summary>
    public bool IsAside { get; set; }

    /// <summary>Nothing is to be seen: others may use the place.</summary>
    public virtual bool IsBlank => false;

    /// <summary>There is something to be told about the place.</summary>
    public virtual bool HasNews => true;

    /// <summary>Only who stands there needs to know.</summary>
    public virtual bool IsForVisitors => false;

    protected TriggerZone Zone => _zone ??= Object.GetInParents<TriggerZone>()!;

    protected virtual void Arrange() => Board.Object.Active = IsOpen;

    protected override void OnUpdate() => Board.RectOf().AnchoredPosition = new Vector2(0, BoardFoot);

    protected float BoardFoot => IsAside ? Foot : MathF.Max(Foot, Middle - Board.RectOf().Height / 2);
}
