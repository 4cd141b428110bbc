using Content.Models;
using Content.Theme;
using Content.Units;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Models.Indicators;
using Game.UiViews;
using Libs.OpenUI;

namespace Content.Screens;

/// <summary>The doors to the large windows.</summary>
internal static class BottomBar
{
    /// <summary>The light round a door that is pointed at leaves the badges of its neighbours in the dark.</summary>
    private const float Gap = 30;

    private static Picture Hero => field ??= new ModelPicture(Icons.Person(Figures.Warden)(), 256, 256);

    public static UiBottomButtonsView Buttons()
    {
        var view = new UiBottomButtonsView();
        var lights = new Box().Stretched().Free();
        return view.Stretched().With(Pieces.Edges().With(new Row { Spacing = Gap, Padding = new Margins(34, 34, 0, 0) }.Fitting()
            .At(Side.Bottom, 0, 20).And(new HudArea()).With(
            new Image(Shelf) { CatchesPointer = false }.Stretched(new Margins(0, 0, 70, -70)).Free(),
            lights,
            view.ButtonCastle = Door(lights, Portraits.Of(Castle.Keep[1]), "ui_door_castle"),
            view.ButtonTools = Door(lights, Icons.Tool(Tools.Sword), "ui_training"),
            view.ButtonShop = Door(lights, Portraits.Of(Stalls.Stall[1]), "ui_door_shop"),
            view.ButtonInventory = Door(lights, Hero, "ui_door_hero"))));
    }

    /// <param name="lights">They lie under all doors.</param>
    private static UiActivityButtonView Door(Box lights, Picture picture, string key)
    {
        var view = new UiActivityButtonView { ZindleAnimator = Motions.Door() };
        var badges = Badges.States().At(Side.TopRight, Side.Center, -10, -10);
        view.AttentionState = new AttentionState { AttentionRoot = badges.Object };
        var fade = new FadeGroup();
        lights.With(new LightBehind(view, fade).Sized(160, 156).And(fade)
            .With(view.HandIndicator = Pieces.Backlight()));
        return view.Sized(160, 156).And(view.AttentionState).With(
            view.Visual = new Box().Stretched().And(view.ZindleAnimator).With(
                view.Button = Theme.Buttons.Of(Tone.Neutral).Stretched().With(
                    Pictures.Thing(picture, 142).At(Side.Center, 0, 30),
                    Labels.Bright("", 31).Sized(140, 40).At(Side.Bottom, 0, 14).Says(view, key)),
                badges).Object);
    }

    /// <summary>The plank on which the doors stand.</summary>
    private static readonly RoundedBox Shelf = new()
    {
        Radius = 44,
        Fill = Tone.Plum.WithAlpha(0.78f),
    };

    private sealed class LightBehind(UiActivityButtonView door, FadeGroup fade) : SceneComponent
    {
        protected override void OnLateUpdate()
        {
            Transform.Position = door.Transform.Position;
            fade.Alpha = door.Object.Active ? 1 : 0;
        }
    }
}
