using Content.Theme;
using Content.Units;
using Engine.Animation;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Tweens;
using Engine.Ui;
using Engine.Ui.Layout;
using Showcase.Widgets;

namespace Showcase.Screens;

/// <summary>A living hero within a window: he is seen there only, and turns when asked to.</summary>
public sealed class HeroPreview : UiExhibit
{
    private ModelPicture? _portrait;
    private SceneObject? _hero;

    public override string Group => "Screens";

    public override IEnumerable<ExhibitStep> Steps()
    {
        yield return new ExhibitStep("Turn", () =>
            Change.Value(_portrait!.Yaw, _portrait.Yaw + 360, 2, yaw => _portrait.Yaw = yaw), 2);
        yield return new ExhibitStep("Walk", () => _hero!.Get<StateAnimator>()!.SetFloat(FigureAnimator.Speed, 1));
    }

    protected override void Prepare(Scene scene)
    {
        _hero = Figures.Knight.Build();
        _hero.SetLayerInChildren(RenderLayers.Portrait);
        scene.Add(_hero);
        _portrait = new ModelPicture(_hero, 480, 600) { IsLive = true, Yaw = 20, Pitch = 10, Frame = new(1.2f, 1.9f) };
    }

    protected override SceneComponent Make() => Windows.Of(1100, 860, Labels.Bright("Hero", 50), Buttons.Close(),
        new Image(Panels.SlotBox).Sized(470, 700).At(Side.Left).With(
            Labels.Icon(_portrait!, 600).Stretched(new Margins(10, 10, 20, 20))),
        new Column { Spacing = 26, Stretches = true, Alignment = Side.Left }.Along(Side.Right, 500).With(
            Labels.Plain("The Knight", 46),
            Labels.Paragraph("Heavy armour and a heavy hand. Raiders think twice before they land where he lives.", 28),
            Stat(Signs.Heart, Tone.Danger, "240", 0.8f),
            Stat(Signs.Sword, Tone.Neutral, "36", 0.55f),
            Stat(Signs.Bolt, Tone.Reward, "4.5", 0.4f),
            Buttons.Of(Tone.Buy, Labels.Sign(Signs.Check, 48), Labels.Bright("Wear", 40)).High(100)));

    private static Row Stat(Sign sign, Tone tone, string value, float share) =>
        new Row { Spacing = 16, Alignment = Side.Left }.With(
            Labels.Sign(sign, 52, tone.Color),
            Bars.Progress(tone, 330, 40).Filled(share),
            Labels.Plain(value, 34));
}
