using System.Numerics;
using Content.Models;
using Content.Screens;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;

namespace Content.Places;

/// <summary>Shows on a board of the world that it can be pressed.</summary>
internal static class Inviting
{
    public const float HandSize = 120;

    /// <summary>What it is drawn in.</summary>
    private const float Drawn = 190;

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

    /// <summary>Covers what it lies on, with a shining rim.</summary>
    public static Button Over(Button button) => button.Stretched().And(new Image(PressBox)).Free();

    /// <summary>The hero's, which taps at the corner of the button when the player hesitates.</summary>
    public static Box Hand()
    {
        var hand = Labels.Sign(Signs.Hand, Drawn, Palette.Skin);
        (hand.Outline, hand.OutlineColor) = (9, Tone.Ink);
        var arm = new Box().Sized(Drawn, Drawn).And(Motions.Beckoning()).With(
            new Image(Sleeve) { CatchesPointer = false }.Sized(92, 84).At(Side.Bottom, 10, -52),
            hand.Stretched(),
            new Image(Cuff) { CatchesPointer = false }.Sized(114, 40).At(Side.Bottom, 10, -4));
        arm.Transform.LocalEulerAngles = new Vector3(0, 0, HandTurn);
        var fade = new FadeGroup();
        var whole = new Box().Sized(Drawn, Drawn).And(fade, new Patience(fade)).With(arm.At(Side.Center));
        whole.Transform.LocalScale = new Vector3(HandSize / Drawn);
        return whole.At(Side.BottomRight, Side.Center, 20, -22);
    }

    /// <summary>Whoever knows what to do has done it by then.</summary>
    private sealed class Patience(FadeGroup hand) : SceneComponent
    {
        private const float Seconds = 4;

        private float _waited;

        protected override void OnEnabled() => (_waited, hand.Alpha) = (0, 0);

        protected override void OnUpdate()
        {
            _waited += Clock.UnscaledDelta;
            hand.Alpha = _waited > Seconds ? 1 : 0;
        }
    }
}
