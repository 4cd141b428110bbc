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
        var events = new List<string>();
        foreach (var (number, tab) in tabs.Index())
        {
            tab.Changed.Subscribe(isOn => events.Add($"{number} {(isOn ? "on" : "off")}"));
            tab.Clicked.Subscribe(_ => events.Add($"{number} clicked {(tab.IsOn ? "on" : "off")}"));
        }

        stage.Player.Click(tabs[2]).Click(tabs[2]);
        stage.Play();
        Assert.Equal(["0 off", "2 on", "2 clicked on", "2 clicked on"], events);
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
        var payments = 0;
        var closings = 0;
        close.Clicked.Subscribe(_ => closings++);
        pay.Clicked.Subscribe(_ =>
        {
            payments++;
            stage.Loop.Module<Canvases>().ClickDelays.LockPayButtons();
        });

        ClickAll();
        Assert.True(flip.IsOn);
        Assert.Equal(1, payments);
        Assert.Equal(1, closings);

        ClickAll();
        Assert.False(flip.IsOn);
        Assert.Equal(2, payments);
        Assert.Equal(2, closings);

        void ClickAll()
        {
            stage.Player.Click(flip).Click(flip).Click(pay).Click(pay).Click(close);
            stage.Play(1);
        }
    }

    [Fact]
    public void A_second_click_on_a_price_shows_that_the_first_one_worked_and_costs_nothing()
    {
        var receipt = new Image { CatchesPointer = false }.Stretched().Hidden();
        var pay = new Button { IsPayButton = true, Receipt = receipt.Object }.Sized(80, 40).And(new Image()).With(receipt);
        using var stage = new UiStage(pay);
        stage.Play(1);
        var payments = 0;
        pay.Clicked.Subscribe(_ =>
        {
            payments++;
            pay.ShowReceipt();
        });

        ClickAndExpect(waitSeconds: 0.3, paymentsThen: 1, isReceiptVisible: true);
        ClickAndExpect(waitSeconds: 1.2, paymentsThen: 1, isReceiptVisible: true);
        ClickAndExpect(waitSeconds: 1, paymentsThen: 1, isReceiptVisible: false);
        ClickAndExpect(waitSeconds: 0.3, paymentsThen: 2, isReceiptVisible: true);

        void ClickAndExpect(double waitSeconds, int paymentsThen, bool isReceiptVisible)
        {
            stage.Player.Click(pay);
            stage.Play(waitSeconds);
            Assert.Equal(paymentsThen, payments);
            Assert.Equal(isReceiptVisible, receipt.Object.Active);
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
        var payments = 0;
        pay.Clicked.Subscribe(_ => payments++);
        Show(false);
        stage.Play(2);

        ClickAfterAppearance(waitSeconds: 0.2);
        Assert.Equal(0, payments);

        ClickAfterAppearance(waitSeconds: 1);
        Assert.Equal(1, payments);

        void ClickAfterAppearance(double waitSeconds)
        {
            Show(false);
            stage.Play(0.1);
            Show(true);
            stage.Play(waitSeconds);
            stage.Player.Click(pay);
            stage.Play();
        }

        void Show(bool isVisible)
        {
            if (fades)
                fade.Show(isVisible);
            else
                pay.Object.Active = isVisible;
        }
    }

    [Fact]
    public void The_world_blurs_behind_a_window_but_not_while_something_is_celebrated_before_it()
    {
        var fade = new FadeGroup();
        var window = new Box().And(fade, new HidesUiBehind { BlursWorld = true }).Hidden();
        var celebration = new Box().And(new HidesUiBehind()).Hidden();
        using var stage = new UiStage(window, celebration);
        AssertBlurSoon(0);

        window.Object.Active = true;
        AssertBlurSoon(1);

        celebration.Object.Active = true;
        AssertBlurSoon(0);

        celebration.Object.Active = false;
        AssertBlurSoon(1);

        window.Object.Active = false;
        AssertBlurSoon(0);

        // The window is still transparent while it is laid out.
        window.Object.Active = true;
        fade.Alpha = 0;
        AssertBlurSoon(0);

        void AssertBlurSoon(float expected)
        {
            stage.Play(0.5);
            Assert.Equal(expected, stage.Loop.Module<WorldFocus>().Blur);
        }
    }

    [Fact]
    public void What_cannot_be_pressed_looks_like_no_button_until_it_can()
    {
        var usualLook = new RoundedBox();
        var lockedLook = new RoundedBox();
        var body = new Image(usualLook);
        var button = new Button { Body = body, LockedBody = lockedLook };

        foreach (var canPress in (ReadOnlySpan<bool>)[true, false, false, true])
        {
            button.Interactable = canPress;
            Assert.Same(canPress ? usualLook : lockedLook, body.Picture);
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

        // By dragging.
        stage.Player.MoveTo(new Vector2(600, 300)).Press().MoveTo(new Vector2(650, 300));
        stage.Play();
        Assert.Equal(new Vector2(0.5f, 0), stick.Axes);

        stage.Player.MoveTo(new Vector2(600, 900));
        stage.Play();
        Assert.Equal(new Vector2(0, 1), stick.Axes);

        stage.Player.Release();
        stage.Play();
        Assert.Equal(Vector2.Zero, stick.Axes);

        // Not from a button.
        stage.Player.MoveTo(button).Press().MoveTo(new Vector2(600, 300));
        stage.Play();
        Assert.Equal(Vector2.Zero, stick.Axes);

        // By keys.
        stage.Player.Release().Hold(Key.W).Hold(Key.Right);
        stage.Play();
        Assert.Equal(1, stick.Axes.Length(), 0.001f);
        Assert.True(stage.Loop.Module<InputDevices>().Now.IsTouched);

        // Not while a window is open.
        window.Object.Active = true;
        stage.Play(1);
        Assert.Equal(Vector2.Zero, stick.Axes);
        Assert.Null(stage.Loop.Module<FocusNavigator>().Focused);

        // By the gamepad, once the window is closed.
        stage.Player.LetGo(Key.W).LetGo(Key.Right).Tap(Key.Escape);
        stage.Player.PadStick = new Vector2(0, -1);
        stage.Play();
        Assert.False(window.Object.Active);
        Assert.Equal(new Vector2(0, -1), stick.Axes);

        // A drag that starts on a message is no click, either.
        news.Object.Active = true;
        stage.Play(1);
        stage.Player.MoveTo(new Vector2(600, 300)).Press().MoveTo(new Vector2(650, 300)).Release();
        stage.Play();
    }
}
