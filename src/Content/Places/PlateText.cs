using System.Numerics;
using Content.Models;
using Content.Screens;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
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

    protected const float HandSize = 190;

    /// <summary>Degrees. The player's own pointer may be a hand too, and an upright one.</summary>
    private const float HandTurn = 40;

    private static readonly RoundedBox Sleeve = new() { Radius = 18, Fill = Palette.Blue, Rim = 9, RimColor = Tone.Ink };

    private static readonly RoundedBox Cuff = new() { Radius = 14, Fill = Palette.Gold, Rim = 9, RimColor = Tone.Ink };

    private static readonly RoundedBox PressBox = new()
    {
        Radius = Tags.Box.Radius,
        Fill = Color.Clear,
        Rim = Tags.Box.Rim,
        RimColor = Tone.Reward.Light,
    };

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

    /// <summary>Standing on the stone isn't enough.</summary>
    protected bool NeedsPress => IsOpen && (_zone ??= Object.GetInParents<TriggerZone>()!).NeedsPress;

    /// <summary>Covers what it lies on, with a shining rim and a hand that beckons.</summary>
    protected static Button Inviting(Button button) => button.Stretched().And(new Image(PressBox)).Free()
        .With(Hand().At(Side.BottomRight, Side.Center, 30, -34));

    /// <summary>The hero's, which taps.</summary>
    private static Box Hand()
    {
        var hand = Labels.Sign(Signs.Hand, HandSize, Palette.Skin);
        (hand.Outline, hand.OutlineColor) = (9, Tone.Ink);
        var arm = new Box().Sized(HandSize, HandSize).And(Motions.Beckoning()).With(
            new Image(Sleeve) { CatchesPointer = false }.Sized(92, 84).At(Side.Bottom, 10, -52),
            hand.Stretched(),
            new Image(Cuff) { CatchesPointer = false }.Sized(114, 40).At(Side.Bottom, 10, -4));
        arm.Transform.LocalEulerAngles = new Vector3(0, 0, HandTurn);
        return arm;
    }

    protected virtual void Arrange() => Board.Object.Active = IsOpen;

    protected override void OnUpdate() => Board.RectOf().AnchoredPosition = new Vector2(0, BoardFoot);

    protected float BoardFoot => IsAside ? Foot : MathF.Max(Foot, Middle - Board.RectOf().Height / 2);
}
