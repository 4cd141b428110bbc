using R3;

namespace Engine.Tests.Ui;

/// <summary>Selects and presses controls with the keyboard.</summary>
public sealed class FocusTests
{
    [Fact]
    public void Arrows_find_the_way_through_the_buttons_of_a_window()
    {
        var clicked = "";
        var window = new FocusScope().Stretched();
        AddButton("left", -200, 0);
        AddButton("right", 200, 10);
        AddButton("low", -190, -150);
        AddButton("overlapping", -160, -149.99f);
        AddButton("below and beside", -85, -220);
        AddButton("bottom", -190, -290);
        AddButton("locked", 0, 0).Interactable = false;
        using var stage = new UiStage(window);
        stage.Play(0.4);

        // The first key press only shows the focus.
        PressAndExpect(Key.Right, "left");
        PressAndExpect(Key.D, "right");
        PressAndExpect(Key.Left, "left");
        PressAndExpect(Key.Down, "low");
        PressAndExpect(Key.Right, "overlapping");
        PressAndExpect(Key.Right, "overlapping");
        PressAndExpect(Key.Down, "below and beside");

        Button AddButton(string name, float x, float y)
        {
            var button = new Button().Sized(100, 50).At(Side.Center, x, y);
            button.Clicked.Subscribe(_ => clicked = name);
            window.With(button);
            return button;
        }

        void PressAndExpect(Key key, string button)
        {
            stage.Player.Tap(key).Tap(Key.Enter);
            stage.Play();
            Assert.Equal(button, clicked);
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

        PressAndExpect(stage, Key.Down, tab);
        PressAndExpect(stage, Key.Down, entries[1]);
        PressAndExpect(stage, Key.Right, entries[2]);
        PressAndExpect(stage, Key.Right, entries[3]);
        PressAndExpect(stage, Key.Right, entries[3]);
        PressAndExpect(stage, Key.Up, tab);
        PressAndExpect(stage, Key.Right, close);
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
        merge.Clicked.Subscribe(_ =>
        {
            replacement.Object.Active = true;
            window.Object.Active = false;
        });
        back.Clicked.Subscribe(_ =>
        {
            fade.Interactable = false;
            window.Object.Active = true;
            stage.Loop.Timers.AfterUnscaled(1 / 6.0, () => replacement.Object.Active = false);
        });
        opener.Clicked.Subscribe(_ => window.Object.Active = true);
        close.Clicked.Subscribe(_ => window.Object.Active = false);

        PressAndExpect(stage, Key.Tab, first);
        PressAndExpect(stage, Key.Tab, opener);
        PressAndExpect(stage, Key.Enter, gifts[1]);

        // A gift disappears when it is taken.
        PressAndExpect(stage, Key.Right, gifts[2]);
        PressAndExpect(stage, Key.Enter, null);
        PressAndExpect(stage, Key.Left, gifts[1]);

        // Another window takes the place of this one, and is still fading out when the next keys are pressed.
        PressAndExpect(stage, Key.Down, merge, waitSeconds: 0.03);
        PressAndExpect(stage, Key.Enter, null);
        PressAndExpect(stage, Key.Tab, back);
        PressAndExpect(stage, Key.Enter, merge, waitSeconds: 0.03);
        PressAndExpect(stage, Key.Enter, merge, waitSeconds: 0.03);
        PressAndExpect(stage, Key.Escape, opener);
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

        // The window is either open from the start or opened by the first press. The next press always comes too early.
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
        lastAnswer.Clicked.Subscribe(_ =>
        {
            fade.Interactable = false;
            message.Object.Active = fades;
        });
        stage.Play(0.5);

        stage.Player.Tap(first).Tap(second);
        stage.Play(0.3);
        Assert.False(fade.Interactable);
        Assert.Equal(isOpen, window.Object.Active);
    }

    [Fact]
    public void Tab_reaches_a_text_field_that_is_in_no_window()
    {
        var field = new TextInput { Text = new Text().Stretched() }.Sized(300, 60);
        using var stage = new UiStage(field.With(field.Text));

        stage.Player.Tap(Key.Tab).Type("holm");
        stage.Play();

        Assert.Equal("holm", field.Value);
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

    private static void PressAndExpect(UiStage stage, Key key, Selectable? selected, double waitSeconds = 0.5)
    {
        stage.Player.Tap(key);
        stage.Play(waitSeconds);
        Assert.Same(selected, stage.Loop.Module<FocusNavigator>().Focused);
    }
}
