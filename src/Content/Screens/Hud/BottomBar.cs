using Content.Models;
using Content.Theme;
using Content.Units;
using Game.Guide;
using Game.Ui;
using Game.UiViews;
using Game.World;

namespace Content.Screens;

/// <summary>The buttons that open the large windows, in the lower right corner.</summary>
internal static class BottomBar
{
    private const float IconSize = 70;

    private static readonly Dictionary<Figure, Picture> HeroPictures = [];

    public static UiBottomButtonsView Buttons()
    {
        var view = new UiBottomButtonsView();
        var lights = new Box().Stretched().Free();
        return view.Stretched().With(Elements.Edges().With(
            lights,
            view.ButtonInventory = WindowButton(lights, 0, Hero(Figures.Warden), "ui_door_hero",
                static icon => icon.And(new HeroPicture(figure => icon.Picture = Hero(figure)))),
            view.ButtonShop = WindowButton(lights, 1, ModelIcons.Of(Stalls.Stall[1]), "ui_door_shop"),
            view.ButtonTools = WindowButton(lights, 2, Icons.Tool(Gear.Sword), "ui_training"),
            view.ButtonCastle = WindowButton(lights, 3, ModelIcons.Of(Castle.Keep[1]), "ui_door_castle")));
    }

    private static Picture Hero(Figure figure)
    {
        if (!HeroPictures.TryGetValue(figure, out var picture))
        {
            picture = new ModelPicture(Icons.Person(figure), 256, 256);
            HeroPictures[figure] = picture;
        }

        return picture;
    }

    /// <param name="lights">Parent of the highlights, which are drawn behind all buttons.</param>
    private static UiActivityButtonView WindowButton(Box lights, int order, Picture picture, string key,
        Action<Image>? prepareIcon = null)
    {
        var icon = new Image(picture);
        prepareIcon?.Invoke(icon);
        var badge = HudButtonRow.Badge();
        var view = new UiActivityButtonView { ZindleAnimator = Motions.WindowButton(), Button = HudButtonRow.Button(icon) };

        // The icon is larger than the button: towers and people are slender and extend beyond its edge.
        icon.Sized(IconSize, IconSize);
        view.AttentionState = new AttentionState { AttentionRoot = badge.Object };
        lights.With(Highlight(view));

        var edgeLineItem = new EdgeLineItem(EdgeLine.WindowButtons, order);
        var nameText = HudStyle.Words("", 23).Localized(view, key);
        var waitingText = HudStyle.Words("", 23);
        view.TextWaiting = waitingText;

        // The text isn't forced while the pointer is near the row, where the names of other buttons need the space.
        var tip = HudButtonRow.Tip(view.Button, () => waitingText.Value.Length > 0 && !edgeLineItem.IsLinePointedAt,
            nameText, waitingText);
        var area = new HudArea();
        view.Visual = new Box().Stretched().And(view.ZindleAnimator, new NameOrWaiting(nameText, waitingText, tip, area)).With(
            view.Button.Stretched().With(badge, tip.And(area))).Object;
        return view.Sized(HudButtonRow.Size, HudButtonRow.Size)
            .And(view.AttentionState, edgeLineItem, new HudArea()).With(view.Visual);
    }

    /// <summary>
    /// The highlight of a button. It isn't animated like others: missions also highlight hidden buttons, and no animation can
    /// start there.
    /// </summary>
    private static LightBehind Highlight(UiActivityButtonView view)
    {
        var fade = new FadeGroup();
        return new LightBehind(view, fade).Sized(HudButtonRow.Size, HudButtonRow.Size).And(fade)
            .With(view.HandIndicator = new UiTutorialBacklightIndicatorView().Stretched().Hidden()
                .With(new Image(Panels.HaloBox) { CatchesPointer = false }.Stretched(-10)));
    }

    /// <summary>
    /// Shows what the player can collect, or the name of the window if there is nothing. A click on what he can collect opens
    /// the window, too, and arrows avoid it.
    /// </summary>
    private sealed class NameOrWaiting(Text nameText, Text waitingText, Image tip, HudArea area) : SceneComponent
    {
        protected override void OnUpdate()
        {
            var isWaiting = waitingText.Value.Length > 0;
            area.Enabled = isWaiting;
            tip.CatchesPointer = isWaiting;
            waitingText.Object.Active = isWaiting;
            nameText.Object.Active = !isWaiting;
        }
    }

    /// <summary>Keeps the highlight behind its button.</summary>
    private sealed class LightBehind(UiActivityButtonView button, FadeGroup fade) : SceneComponent
    {
        protected override void OnLateUpdate()
        {
            Transform.Position = button.RectOf().GetHintPosition(Side.Center);
            fade.Alpha = button.Object.Active ? 1 : 0;
        }
    }
}
