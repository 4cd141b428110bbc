/*
 * Puts real views of the game on an empty canvas and checks that their buttons keep their places,
 * don't cover each other and stay readable. The constructor registers the game's content, from
 * which Add picks the template of a view and builds it under the canvas. The loop then has to run
 * before positions or alphas are read, since layout and fades happen over time. Tests that involve
 * the mouse replace the input source, so that the pointer moves only on their command.
 */
using Game.Ui;
using Game.UiViews;
using Game.World;

namespace Content.Tests.Screens;

public sealed class HudButtonRowTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly Canvas _canvas = Canvas.OnScreen("Hud", 0);

    public HudButtonRowTests()
    {
        // Add finds no templates before this.
        GameContent.AddTo(_loop.Module<Assets>());
        _loop.Stage.Add(_canvas.Object);
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_button_without_news_neither_fades_nor_moves()
    {
        var hand = new ScriptedInput();
        _loop.Module<InputDevices>().Source = hand;
        var gifts = Add<UiDailyRewardsButtonView>().Button;
        var warehouse = Add<UiRewardedKeepsButtonView>().ButtonSelect;
        _loop.RunVirtual(0.5);
        var positions = Places();

        // A long time without input, in which a button that fades when idle would do so.
        _loop.RunVirtual(20);
        Assert.Equal(1, AlphaOf(gifts));
        Assert.Equal(1, AlphaOf(warehouse));

        // Goes to 30 units from the corner at full width and zero height: (1890, 30) on a screen
        // that is 1920 wide.
        hand.MoveTo(_loop.Module<Screen>().Size * Vector2.UnitX + new Vector2(-30, 30));
        _loop.RunVirtual(1);
        // Positions are compared exactly, so even a slight shift fails.
        Assert.Equal(positions, Places());

        (Vector3, Vector3) Places() => (gifts.Transform.Position, warehouse.Transform.Position);
    }

    [Fact]
    public void When_goods_are_taken_the_buttons_beside_them_stay_where_they_are()
    {
        Add<UiDailyRewardsButtonView>();
        var goods = Add<UiOfferResourcesButtonView>().Button;
        var warehouse = Add<UiRewardedKeepsButtonView>().ButtonSelect;
        _loop.RunVirtual(0.5);
        var position = warehouse.Transform.Position;
        // Makes sure that the two stand side by side in the expected order; otherwise the
        // unchanged position below would say little.
        Assert.True(position.X < goods.Transform.Position.X);

        goods.Object.Active = false;
        _loop.RunVirtual(0.5);
        Assert.Equal(position, warehouse.Transform.Position);
    }

    [Fact]
    public void No_button_covers_another()
    {
        Add<UiBottomButtonsView>();
        Add<UiDailyRewardsButtonView>();
        Add<UiOfferResourcesButtonView>();
        Add<UiRewardedKeepsButtonView>();
        _loop.RunVirtual(0.5);
        // Buttons are grouped by position: two in one group lie on top of each other, and the
        // message names their paths.
        Faults.None(
            from button in _loop.Stage.FindAll<Button>()
            group button.Object.Path by button.Transform.Position into position
            where position.Count() > 1
            select $"these need different orders in their line: {string.Join(", ", position)}");
    }

    [Fact]
    public void The_list_of_all_goods_stays_on_the_screen()
    {
        var view = Add<UiPlayerResourcesView>();
        // Every place is filled, and an important item is added, so that the list beside them has
        // the least room.
        view.CollectionResourceItems.Resize(view.PlaceCount);
        foreach (var item in view.CollectionResourceItems.GetItems().Append(view.CollectionImportantResourceItems.AddItem()))
            item.TextAmount.Value = "9.3K";
        view.CollectionOthers.Resize(18);
        _loop.RunVirtual(0.5);
        var list = view.CollectionOthers.RectOf();
        // Converts the left edge of the list to screen coordinates. Only the lower limit matters.
        Assert.InRange(_canvas.ToScreen(list.TransformPoint(new Vector3(list.Rect.Min, 0))).X, 0, float.MaxValue);
    }

    /// <summary>The mouse stays where it is while the player walks with the keyboard.</summary>
    [Fact]
    public void News_never_cover_the_name_of_a_button_on_which_the_mouse_rests()
    {
        var hand = new ScriptedInput();
        _loop.Module<InputDevices>().Source = hand;
        var buttons = Add<UiBottomButtonsView>();
        var news = buttons.ButtonCastle.TextWaiting!;
        news.Value = "Sharp saws: ready to collect!";
        _loop.RunVirtual(1);
        // The text must be visible first, or its absence at the end would prove nothing.
        Assert.Equal(1, AlphaOf(news));
        Assert.True(_loop.Module<HudAreas>().Covers(news.RectOf().WorldBounds), "an arrow can be hidden behind it");

        // The mouse rests on a different button from the one with the news, whose text must give
        // way all the same.
        hand.MoveTo(buttons.ButtonTools.RectOf().WorldBounds.Center);
        _loop.RunVirtual(10);
        Assert.Equal(0, AlphaOf(news));
    }

    /// <summary>
    /// Looks at the samples, so only the matching template is built. Single fails if no template,
    /// or more than one, has the view at its root.
    /// </summary>
    private T Add<T>() where T : UiView => _loop.Module<Assets>().GetAll<Template>("Screens")
        .Single(static template => template.Sample.Get<T>() is not null).Build(_canvas.Object).Get<T>()!;

    /// <summary>
    /// The alpha is that of the nearest group around the part; without such a group this throws.
    /// </summary>
    private static float AlphaOf(SceneComponent part) => part.Object.GetInParents<FadeGroup>()!.Alpha;
}
