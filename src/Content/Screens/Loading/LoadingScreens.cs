using Content.Islands;
using Content.Models;
using Content.Theme;
using Content.Units;
using Game.Online;
using Game.World;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Screens;

/// <summary>Screens that cover the level while it changes.</summary>
public static class LoadingScreens
{
    /// <summary>The first screen of the game: the player's island in the morning.</summary>
    public static UiLoadingView First()
    {
        var fadeGroup = new FadeGroup { FadesAsImage = true };
        var view = new UiLoadingView
        {
            Look = fadeGroup,
            ButtonSupport = Buttons.Of(Tone.Neutral, Labels.Icon(UiIcons.Help, 54)),
        };
        return view.Stretched().And(fadeGroup).With(
            Seascape.Build(),
            Logo.Build().At(Side.Top, 0, -58),
            view.ButtonSupport.Sized(92, 92).At(Side.BottomRight, -34, 34).Hidden());
    }

    /// <summary>
    /// The screen between two levels: clouds pass over the old level, the ship is shown on its way, and clouds pass
    /// over the new level.
    /// </summary>
    public static UiLoadingClouds Clouds()
    {
        var animator = Motions.Of(new() { { "cloudsOn", CloudMovement(0, 1) }, { "cloudsOff", CloudMovement(1, 0) } });
        var front = new CloudFront();
        var hero = Figures.Warden;
        return new UiLoadingClouds
        {
            CloudAnimator = animator,
            DrawJourney = (stage, goal) =>
            {
                // A hero who has died in battle no longer exists. He keeps his last appearance.
                hero = stage.Loop.Module<HeroLocator>().Hero?.Get<Wardrobe>()?.DressedFigure ?? hero;
                front.Picture = Passage.To(CreateLand(goal), hero, stage.Loop.Module<Daylight>(), stage.Find<WaterSurface>());
            },
        }.Stretched().And(animator).With(front.Stretched().Named("Front")).Hidden();
    }

    /// <summary>Creates the model of the island with a level, or of the player's own island.</summary>
    private static SceneObject CreateLand(string level)
    {
        var destination = Island.All().FirstOrDefault(island => island.Scene == level);
        return destination is null ? Postcard.Build() : MapPictures.IslandModel(destination);
    }

    private static ZindleAnimationClip CloudMovement(float from, float to) => new()
    {
        Duration = 0.4f,
        Ease = Ease.InOutSine,
        Nodes = { new UiAlphaCurveNode { CanvasGroupPaths = ["Front"], FromToValue = (from, to) } },
    };

    /// <summary>
    /// Shows the level with only a thin progress bar at the lower edge of the screen. The close button appears when the
    /// pointer moves. The whole screen catches clicks, so that the hero doesn't walk meanwhile.
    /// </summary>
    public static UiBreakView Break()
    {
        var timeLine = new Image
        {
            Color = Color.White.WithAlpha(0.8f),
            FillStyle = FillStyle.Bar,
            CatchesPointer = false,
        };
        var closeButton =
            HudStyle.Button(HudStyle.RowHeight, HudStyle.RowHeight, HudStyle.Icon(UiIcons.Close, 26).At(Side.Center));
        var view = new UiBreakView { TimeLine = timeLine, ButtonClose = closeButton };
        var fadeGroup = new FadeGroup();
        return view.Stretched()
            .And(new FocusScope { Cancel = closeButton }, new HidesUiBehind(), new Image { Color = Color.Clear }).With(
            timeLine.Along(Side.Bottom, 6),
            closeButton.At(Side.TopRight, -HudStyle.Edge, -HudStyle.Edge)
                .And(fadeGroup, new ShowsWhileMoving(fadeGroup))).Hidden();
    }

    /// <summary>A placeholder for an advertisement. It is plain, so that it isn't mistaken for a part of the game.</summary>
    public static UiSampleAdView SampleAd()
    {
        var closeButton = Buttons.Close();
        var view = new UiSampleAdView
        {
            TextCaption = Labels.Bright("", 60),
            TextPlace = Labels.Plain("", 30, Color.White),
            TimeLine = new Image { Color = Color.White, FillStyle = FillStyle.Bar, CatchesPointer = false },
            ButtonClose = closeButton,
        };
        var card = new Image { Color = Color.Hex("#3E6C8F") }.Sized(1100, 620).At(Side.Center);
        return view.Stretched().And(new FocusScope { Cancel = closeButton }, new HidesUiBehind(),
            new Image { Color = Color.Black.WithAlpha(0.7f) }).With(card.With(
                new Column { Spacing = 24, Alignment = Side.Center }.Stretched().With(view.TextCaption, view.TextPlace),
                view.TimeLine.Along(Side.Bottom, 10),
                closeButton.At(Side.TopRight, -16, -16))).Hidden();
    }
}
