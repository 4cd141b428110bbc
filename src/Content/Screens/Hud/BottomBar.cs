using Content.Models;
using Content.Theme;
using Content.Units;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Guide;
using Game.Ui;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The doors to the large windows, in the corner where the hand with the mouse rests.</summary>
internal static class BottomBar
{
    public const float Width = 106, Height = 84;

    private static readonly Dictionary<Figure, Picture> Heroes = [];

    public static UiBottomButtonsView Buttons()
    {
        var view = new UiBottomButtonsView();
        var lights = new Box().Stretched().Free();
        return view.Stretched().With(Pieces.Edges().With(new Row { Spacing = Glass.Gap }.Fitting()
            .At(Side.BottomRight, -Glass.Edge, Glass.Edge).And(new HudArea()).With(
            lights,
            view.ButtonCastle = Door(lights, Portraits.Of(Castle.Keep[1]), "ui_door_castle"),
            view.ButtonTools = Door(lights, Icons.Tool(Tools.Sword), "ui_training"),
            view.ButtonShop = Door(lights, Portraits.Of(Stalls.Stall[1]), "ui_door_shop"),
            view.ButtonInventory = Door(lights, Hero(Figures.Warden), "ui_door_hero",
                static icon => icon.And(new HeroPicture(icon, static name => Hero(Figures.HeroLike(name))))))));
    }

    private static Picture Hero(Figure figure)
    {
        if (!Heroes.TryGetValue(figure, out var picture))
            Heroes[figure] = picture = new ModelPicture(Icons.Person(figure)(), 256, 256);
        return picture;
    }

    /// <param name="lights">They lie under all doors.</param>
    private static UiActivityButtonView Door(Box lights, Picture picture, string key, Action<Image>? change = null)
    {
        var icon = Pictures.Thing(picture, 82);
        change?.Invoke(icon);
        var view = new UiActivityButtonView { ZindleAnimator = Motions.Door() };
        var badges = new Box().Sized(22, 22).At(Side.TopRight, Side.Center, -12, -8).With(Badges.Dot());
        view.AttentionState = new AttentionState { AttentionRoot = badges.Object };
        var fade = new FadeGroup();
        lights.With(new LightBehind(view, fade).Sized(Width, Height).And(fade)
            .With(view.HandIndicator = Pieces.Backlight(280)));
        return view.Sized(Width, Height).And(view.AttentionState).With(
            view.Visual = new Box().Stretched().And(view.ZindleAnimator).With(
                view.Button = Glass.Button(Width, Height,
                    icon.At(Side.Center, 0, 24),
                    Glass.Words("", 23).Sized(Width - 8, 30).At(Side.Bottom, 0, 2).Says(view, key)).Stretched(),
                badges).Object);
    }

    private sealed class LightBehind(UiActivityButtonView door, FadeGroup fade) : SceneComponent
    {
        protected override void OnLateUpdate()
        {
            Transform.Position = door.Transform.Position;
            fade.Alpha = door.Object.Active ? 1 : 0;
        }
    }
}
