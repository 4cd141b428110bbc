using R3;

namespace Engine.Tests.Ui;

public sealed class ControlTests
{
    [Fact]
    public void Tabs_are_open_one_at_a_time_and_report_every_click()
    {
        var group = new ToggleGroup();
        var tabs = Enumerable.Range(0, 3).Select(i =>
            new Toggle { Group = group }.Sized(80, 40).At(Side.Left, i * 100, 0).And(new Image())).ToArray();
        tabs[0].IsOn = true;
        using var stage = new UiStage(tabs[0], tabs[1], tabs[2]);
        var log = new List<string>();
        for (var i = 0; i < 3; i++)
        {
            var tab = i;
            tabs[i].Changed.Subscribe(isOn => log.Add($"{tab} {(isOn ? "on" : "off")}"));
            tabs[i].Clicked.Subscribe(_ => log.Add($"{tab} clicked {(tabs[tab].IsOn ? "on" : "off")}"));
        }

        stage.Player.Click(tabs[2]).Click(tabs[2]);
        stage.Play();
        Assert.Equal(["0 off", "2 on", "2 clicked on", "2 clicked on"], log);
    }

    /// <summary>Many people double-click everything.</summary>
    [Fact]
    public void A_double_click_flips_a_switch_once_and_pays_once_but_what_costs_nothing_is_pressed_at_once()
    {
        var flip = new Toggle().Sized(80, 40).At(Side.Left).And(new Image());
        var pay = new Button { IsPayButton = true }.Sized(80, 40).At(Side.Center).And(new Image());
        var close = new Button().Sized(80, 40).At(Side.Right).And(new Image());
        using var stage = new UiStage(flip, pay, close);
        stage.Play(1);
        var paid = 0;
        var closed = 0;
        close.Clicked.Subscribe(_ => closed++);
        pay.Clicked.Subscribe(_ =>
        {
            paid++;
            stage.Loop.Module<Canvases>().ClickDelays.LockPayButtons();
        });
        for (var pair = 1; pair <= 2; pair++)
        {
            stage.Player.Click(flip).Click(flip).Click(pay).Click(pay).Click(close);
            stage.Play(1);
            Assert.Equal((pair == 1, pair, pair), (flip.IsOn, paid, closed));
        }
    }

    [Fact]
    public void A_second_click_on_a_price_shows_that_the_first_one_worked_and_costs_nothing()
    {
        var receipt = new Image { CatchesPointer = false }.Stretched().Hidden();
        var pay = new Button { IsPayButton = true, Receipt = receipt.Object }.Sized(80, 40).And(new Image()).With(receipt);
        using var stage = new UiStage(pay);
        stage.Play(1);
        var paid = 0;
        pay.Clicked.Subscribe(_ =>
        {
            paid++;
            pay.ShowReceipt();
        });
        foreach (var (wait, times, isSaid) in (ReadOnlySpan<(double, int, bool)>)
            [(0.3, 1, true), (1.2, 1, true), (1, 1, false), (0.3, 2, true)])
        {
            stage.Player.Click(pay);
            stage.Play(wait);
            Assert.Equal((times, isSaid), (paid, receipt.Object.Active));
        }
    }

    /// <summary>The click was meant for what was there before: the world, in which the hero walks on.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_click_on_a_price_that_has_just_appeared_does_not_pay_it(bool fades)
    {
        var fade = new FadeGroup();
        var pay = new Button { IsPayButton = true }.Sized(80, 40).And(new Image());
        using var stage = new UiStage(new Box().Sized(80, 40).And(fade).With(pay));
        var paid = 0;
        pay.Clicked.Subscribe(_ => paid++);
        Show(false);
        stage.Play(2);
        foreach (var (wait, times) in (ReadOnlySpan<(double, int)>)[(0.2, 0), (1, 1)])
        {
            Show(false);
            stage.Play(0.1);
            Show(true);
            stage.Play(wait);
            stage.Player.Click(pay);
            stage.Play();
            Assert.Equal(times, paid);
        }

        void Show(bool isShown)
        {
            if (fades)
                fade.Show(isShown);
            else
                pay.Object.Active = isShown;
        }
    }

    [Fact]
    public void The_world_blurs_behind_a_window_but_not_while_something_is_celebrated_before_it()
    {
        var fade = new FadeGroup();
        var window = new Box().And(fade, new HidesUiBehind { BlursWorld = true }).Hidden();
        var feast = new Box().And(new HidesUiBehind()).Hidden();
        using var stage = new UiStage(window, feast);
        foreach (var (isOpen, isFeast, blur) in (ReadOnlySpan<(bool, bool, int)>)
            [(false, false, 0), (true, false, 1), (true, true, 0), (true, false, 1), (false, false, 0)])
        {
            window.Object.Active = isOpen;
            feast.Object.Active = isFeast;
            stage.Play(0.5);
            Assert.Equal(blur, stage.Loop.Module<WorldFocus>().Blur);
        }

        // The window is still transparent while it is laid out.
        window.Object.Active = true;
        fade.Alpha = 0;
        stage.Play(0.5);
        Assert.Equal(0, stage.Loop.Module<WorldFocus>().Blur);
    }

    [Fact]
    public void What_cannot_be_pressed_looks_like_no_button_until_it_can()
    {
        var live = new RoundedBox();
        var locked = new RoundedBox();
        var body = new Image(live);
        var button = new Button { Body = body, LockedBody = locked };
        foreach (var canPress in (ReadOnlySpan<bool>)[true, false, false, true])
        {
            button.Interactable = canPress;
            Assert.Same(canPress ? live : locked, body.Picture);
        }
    }

    [Fact]
    public void The_hero_is_steered_by_drag_keys_and_pad_but_never_through_a_button_or_an_open_window()
    {
        var stick = new VirtualJoystick { Radius = 100 }.Stretched();
        var button = new Button().Sized(200, 80).At(Side.Top).And(new Image());
        var close = new Button().Sized(100, 50).And(new Image());
        var window = new FocusScope { Cancel = close }.Sized(100, 100).With(close).Hidden();
        var news = new Button().Stretched().And(new Image(), new ClickForwarder()).Hidden();
        using var stage = new UiStage(stick, button, window, news);
        close.Clicked.Subscribe(_ => window.Object.Active = false);
        stick.Clicked += static _ => Assert.Fail("Whoever has pulled it doesn't click");

        stage.Player.MoveTo(new Vector2(600, 300)).Press().MoveTo(new Vector2(650, 300));
        stage.Play();
        Assert.Equal(new Vector2(0.5f, 0), stick.Axes);
        stage.Player.MoveTo(new Vector2(600, 900));
        stage.Play();
        Assert.Equal(new Vector2(0, 1), stick.Axes);
        stage.Player.Release();
        stage.Play();
        Assert.Equal(Vector2.Zero, stick.Axes);

        stage.Player.MoveTo(button).Press().MoveTo(new Vector2(600, 300));
        stage.Play();
        Assert.Equal(Vector2.Zero, stick.Axes);
        stage.Player.Release().Hold(Key.W).Hold(Key.Right);
        stage.Play();
        Assert.Equal(1, stick.Axes.Length(), 0.001f);
        Assert.True(stage.Loop.Module<InputDevices>().Now.IsTouched);

        window.Object.Active = true;
        stage.Play(1);
        Assert.Equal(Vector2.Zero, stick.Axes);
        Assert.Null(stage.Loop.Module<FocusNavigator>().Focused);
        stage.Player.LetGo(Key.W).LetGo(Key.Right).Tap(Key.Escape);
        stage.Player.PadStick = new Vector2(0, -1);
        stage.Play();
        Assert.False(window.Object.Active);
        Assert.Equal(new Vector2(0, -1), stick.Axes);

        news.Object.Active = true;
        stage.Play(1);
        stage.Player.MoveTo(new Vector2(600, 300)).Press().MoveTo(new Vector2(650, 300)).Release();
        stage.Play();
    }

    [Fact]
    public void Arrows_find_the_way_through_the_buttons_of_a_window()
    {
        var clicked = "";
        var buttons = new Dictionary<string, Button>();
        var window = new FocusScope().Stretched();
        foreach (var (name, x, y) in new[] { ("left", -200, 0), ("right", 200, 10), ("low", -190, -150),
            ("overlapping", -160, -149.99f), ("below and beside", -85, -220), ("bottom", -190, -290), ("locked", 0, 0) })
        {
            var button = new Button { Interactable = name != "locked" }.Sized(100, 50).At(Side.Center, x, y);
            button.Clicked.Subscribe(_ => clicked = name);
            buttons.Add(name, button);
            window.With(button);
        }

        using var stage = new UiStage(window);
        stage.Play(0.4);

        // The first key press only shows the focus.
        foreach (var (key, expected) in new[] { (Key.Right, "left"), (Key.D, "right"), (Key.Left, "left"),
            (Key.Down, "low"), (Key.Right, "overlapping"), (Key.Right, "overlapping"), (Key.Down, "below and beside") })
        {
            stage.Player.Tap(key).Tap(Key.Enter);
            stage.Play();
            Assert.Equal(expected, clicked);
        }
    }

    [Fact]
    public void Arrows_go_to_the_end_of_a_list_even_if_nothing_is_selectable_there_and_never_past_it_to_the_corner()
    {
        var tab = new Button();
        var close = new Button();
        Button[] entries = [new(), new(), new(), new()];
        var list = new ScrollView { Axes = Axes.Horizontal }.Sized(210, 100).At(Side.Center, -200, -100)
            .With(new Row().With([.. entries.Select(static entry => entry.Sized(100, 100)), new Box().Sized(100, 100)]));
        var window = new FocusScope { Cancel = close }.Stretched()
            .With(close.Sized(60, 60).At(Side.Center, 160, 80), tab.Sized(100, 100).At(Side.Center, 50, 100), list);
        using var stage = new UiStage(window);
        stage.Play(0.4);
        foreach (var (key, expected) in new[] { (Key.Down, tab), (Key.Down, entries[1]), (Key.Right, entries[2]),
            (Key.Right, entries[3]), (Key.Right, entries[3]), (Key.Up, tab), (Key.Right, close) })
        {
            stage.Player.Tap(key);
            stage.Play(0.5);
            Assert.Same(expected, stage.Loop.Module<FocusNavigator>().Focused);
        }
    }

    [Fact]
    public void The_selection_starts_at_the_default_button_stays_near_one_that_disappears_and_comes_back_when_the_window_closes()
    {
        var first = new Button();
        var opener = new Button();
        var close = new Button();
        var merge = new Button();
        var back = new Button();
        Button[] gifts = [new(), new() { IsDefaultButton = true }, new()];
        var window = new FocusScope { Cancel = close }.Stretched()
            .With(close.Sized(50, 50).At(Side.Top), merge.Sized(100, 50).At(Side.Center, 0, -100)).Hidden();
        var fade = new FadeGroup();
        var replacement = new FocusScope { Cancel = back }.Stretched().And(fade).With(back.Sized(50, 50)).Hidden();
        foreach (var (gift, x) in gifts.Zip([-200, 0, 200]))
        {
            gift.Clicked.Subscribe(_ => gift.Object.Active = false);
            window.With(gift.Sized(100, 50).At(Side.Center, x, 0));
        }

        using var stage = new UiStage(first.Sized(50, 50).At(Side.BottomLeft), opener.Sized(50, 50).At(Side.BottomRight),
            window, replacement);
        merge.Clicked.Subscribe(_ => (replacement.Object.Active, window.Object.Active) = (true, false));
        back.Clicked.Subscribe(_ =>
        {
            fade.Interactable = false;
            window.Object.Active = true;
            stage.Loop.Timers.AfterUnscaled(1 / 6.0, () => replacement.Object.Active = false);
        });
        opener.Clicked.Subscribe(_ => window.Object.Active = true);
        close.Clicked.Subscribe(_ => window.Object.Active = false);
        foreach (var (key, expected) in new[] { (Key.Tab, first), (Key.Tab, opener), (Key.Enter, gifts[1]),
            (Key.Right, gifts[2]), (Key.Enter, null), (Key.Left, gifts[1]), (Key.Down, merge), (Key.Enter, null),
            (Key.Tab, back), (Key.Enter, merge), (Key.Enter, merge), (Key.Escape, opener) })
        {
            stage.Player.Tap(key);
            stage.Play(expected == merge ? 0.03 : 0.5);
            Assert.Same(expected, stage.Loop.Module<FocusNavigator>().Focused);
        }
    }

    [Fact]
    public void Tab_selects_what_can_be_seen_from_the_world_to_the_bottom_and_the_top()
    {
        var slider = new Slider { Handle = new Box().RectOf(), Value = 0.5f };
        var chest = new Button();
        var star = new Button();
        var coins = new Button();
        var ship = new Button();
        var sign = new Button();
        var background = new Button().Stretched();
        using var stage = new UiStage(background, new Toggle(), coins.Sized(80, 40).At(Side.TopRight),
            ship.Sized(80, 40).At(Side.BottomRight), star.Sized(80, 40).At(Side.TopLeft), chest.Sized(80, 40).At(Side.Bottom));
        stage.Loop.Stage.Add(Canvas.InWorld("Sign", 100, 50, sign.Sized(80, 40)).Object);
        foreach (var expected in new[] { sign, chest, ship, star, coins, sign })
        {
            stage.Player.Tap(Key.Tab);
            stage.Play();
            Assert.True(expected.IsPointedAt);
        }

        stage.Canvas.With(new FocusScope().Sized(200, 200).With(slider.Sized(100, 20)));
        stage.Player.Tap(Key.Tab).Tap(Key.Left).Tap(Key.Left).Tap(Key.Right);
        stage.Play();
        Assert.Equal(0.4f, slider.Value, 0.001f);
    }

    [Theory]
    [InlineData(Key.Enter, false)]
    [InlineData(Key.Escape, false)]
    [InlineData(Key.Enter, true)]
    [InlineData(Key.Escape, true)]
    public void Keys_answer_no_window_that_has_just_opened_nor_does_the_second_press_of_two(Key key, bool opensWindow)
    {
        var opener = new Button { IsDefaultButton = true };
        var answer = new Button { IsDefaultButton = true };
        var answers = 0;
        var window = new FocusScope().Sized(200, 200).With(answer.Sized(100, 50));
        answer.Clicked.Subscribe(_ => answers++);
        using var stage = new UiStage(opener.Sized(100, 50), opensWindow ? window.Hidden() : window);
        opener.Clicked.Subscribe(_ => window.Object.Active = true);
        stage.Loop.Module<FocusNavigator>().Escaped += opener.Click;
        foreach (var expected in opensWindow ? new[] { 0, 0, 1 } : [0, 1])
        {
            stage.Player.Tap(key);
            stage.Play(0.4);
            Assert.Equal(expected, answers);
        }
    }

    [Theory]
    [InlineData(Key.Enter, Key.Enter, false, true)]
    [InlineData(Key.Escape, Key.Enter, false, false)]
    [InlineData(Key.Enter, Key.Escape, true, false)]
    [InlineData(Key.Escape, Key.Escape, true, false)]
    public void Behind_a_closing_window_keys_work_at_once_but_a_double_press_of_Enter_answers_only_one(Key first, Key second,
        bool fades, bool isOpen)
    {
        var answer = new Button { IsDefaultButton = true };
        var lastAnswer = new Button { IsDefaultButton = true };
        var fade = new FadeGroup();
        var window = new FocusScope { Cancel = answer }.Sized(200, 200).With(answer.Sized(100, 50));
        var message = new FocusScope { Cancel = lastAnswer }.Sized(200, 200).And(fade).With(lastAnswer.Sized(100, 50));
        using var stage = new UiStage(window, message);
        answer.Clicked.Subscribe(_ => window.Object.Active = false);
        lastAnswer.Clicked.Subscribe(_ => (fade.Interactable, message.Object.Active) = (false, fades));
        stage.Play(0.5);
        stage.Player.Tap(first).Tap(second);
        stage.Play(0.3);
        Assert.Equal((false, isOpen), (fade.Interactable, window.Object.Active));
    }

    [Fact]
    public void Enter_presses_the_answer_that_lies_on_top()
    {
        var pressed = "";
        var below = new Button { IsDefaultButton = true }.Sized(100, 50).And(new Image());
        var above = new Button { IsDefaultButton = true }.Sized(100, 50).And(new Image());
        using var stage = new UiStage(below, above, new Button().Sized(100, 50).And(new Image()));
        var far = new Button { IsDefaultButton = true };
        stage.Loop.Stage.Add(Canvas.InWorld("Sign", 100, 50, far).Object);
        far.Clicked.Subscribe(_ => pressed += "far ");
        below.Clicked.Subscribe(_ => pressed += "below ");
        above.Clicked.Subscribe(_ => pressed += "above ");
        stage.Player.Tap(Key.Enter);
        stage.Play();
        above.Interactable = false;
        stage.Player.Tap(Key.Space);
        stage.Play();
        below.Interactable = false;
        stage.Player.Tap(Key.Enter);
        stage.Play();
        Assert.Equal("above below far ", pressed);
    }
}
