using System.Numerics;
using Content.Theme;
using Engine.Scenes;
using Engine.Ui;

namespace Content.Places;

/// <summary>
/// What a place says in numbers, on a board for a hero who is near. It stands on the stone, and hangs over him while he
/// is on it.
/// </summary>
internal abstract class PlateText : SceneComponent
{
    /// <summary>Between the board and the lower edge of the sheet.</summary>
    private const float Foot = 24;

    /// <summary>Of the stone, over the same edge.</summary>
    protected const float Middle = 90;

    public Image Board { get; } = Tags.Board().At(Side.Bottom, 0, Foot);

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

    /// <summary>The board hangs over the hero. On the ground a low one lies in the middle of the stone.</summary>
    public bool IsRaised { get; set; }

    /// <summary>Nothing is to be seen: others may use the place.</summary>
    public virtual bool IsBlank => false;

    /// <summary>There is something to be told about the place.</summary>
    public virtual bool HasNews => true;

    /// <summary>From afar there is something to be seen on the stone, too.</summary>
    public virtual bool IsSeenFromAfar => true;

    /// <summary>Width of what stands right of the board, in units of the world.</summary>
    public virtual float Beside => 0;

    protected virtual void Arrange() => Board.Object.Active = IsOpen;

    protected override void OnUpdate() => Board.RectOf().AnchoredPosition = new Vector2(0, BoardFoot);

    protected float BoardFoot => IsRaised ? Foot : MathF.Max(Foot, Middle - Board.RectOf().Height / 2);
}
