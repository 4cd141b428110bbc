/*
 * Plays scripted pointer input against buttons and counts the clicks that arrive. Calls on
 * stage.Player line up moves, presses and releases, and stage.Play then runs the frames in which
 * they happen, so a result may only be checked after it. Buttons get an Image, which gives them an
 * area that can be hit. The cases cover overlapping and disabled buttons, windows that close under
 * the pointer, a lost focus, and canvases placed in the world.
 */
using R3;

namespace Engine.Tests.Ui;

public sealed class PointerTests
{
    [Fact]
    public void A_click_needs_the_button_in_front_enabled_and_interactable()
    {
        // Both buttons are centred and the smaller one is in front, so a click on its middle is
        // over both.
        var front = CreateButton(200, 60);
        var behind = CreateButton(400, 200);
        var group = new FadeGroup().Stretched().With(behind, front);
        using var stage = new UiStage(group);
        var clicks = new List<string>();
        front.Clicked.Subscribe(_ => clicks.Add("front"));
        behind.Clicked.Subscribe(_ => clicks.Add("behind"));

        ClickAndExpect("front");

        // A button that cannot be used still covers what is behind it: the list has to stay empty
        // instead of containing "behind". Each step undoes the previous one first, so that only
        // one thing is switched off at a time.
        front.Interactable = false;
        ClickAndExpect();

        front.Interactable = true;
        front.Enabled = false;
        ClickAndExpect();

        front.Enabled = true;
        group.Interactable = false;
        ClickAndExpect();

        group.Interactable = true;
        stage.Canvas.Enabled = false;
        ClickAndExpect();

        stage.Canvas.Enabled = true;
        // Unlike a disabled button, an inactive object is gone for the pointer, and the click
        // reaches the button behind.
        front.Object.Active = false;
        ClickAndExpect("behind");

        // Always aims at the front button, whatever its state, and empties the list so that the
        // next step starts from nothing.
        void ClickAndExpect(params string[] expected)
        {
            stage.Player.Click(front);
            stage.Play();
            Assert.Equal(expected, clicks);
            clicks.Clear();
        }
    }

    [Fact]
    public void What_has_shrunk_to_nothing_catches_no_click()
    {
        var flat = CreateButton(200, 60);
        var behind = CreateButton(400, 200);
        using var stage = new UiStage(behind, flat);
        var clicks = "";
        flat.Clicked.Subscribe(_ => clicks += "flat");
        behind.Clicked.Subscribe(_ => clicks += "behind");

        // With a scale of zero the button is still active and in front, but has no area left.
        flat.Transform.LocalScale = Vector3.Zero;
        stage.Player.Click(behind);
        stage.Play();
        Assert.Equal("behind", clicks);
    }

    [Fact]
    public void A_double_click_that_closes_a_window_does_not_press_what_is_behind_but_a_click_elsewhere_counts_at_once()
    {
        var below = CreateButton(400, 200);
        var beside = CreateButton(100, 50).At(Side.TopLeft);
        // The window has the size and place of the button below, so a second click at the same
        // spot lands on that button once the window is gone.
        var window = CreateButton(400, 200).And(new FocusScope());
        using var stage = new UiStage(below, beside, window);
        var clicksBelow = 0;
        var clicksBeside = 0;
        window.Clicked.Subscribe(_ => window.Object.Active = false);
        below.Clicked.Subscribe(_ => clicksBelow++);
        beside.Clicked.Subscribe(_ => clicksBeside++);
        stage.Play(0.5);

        // The first click closes the window, the second follows at the same place and is
        // swallowed, and the third is elsewhere and counts. The pause of half a second also ends
        // the protection, so a later click on the button below counts again.
        stage.Player.Click(window).Click(below).Click(beside);
        stage.Play(0.5);
        Assert.False(window.Object.Active);
        Assert.Equal(0, clicksBelow);
        Assert.Equal(1, clicksBeside);

        stage.Player.Click(below);
        stage.Play();
        Assert.Equal(1, clicksBelow);
    }

    [Fact]
    public void A_button_is_clicked_at_its_very_edge_although_it_shrinks_but_not_when_the_pointer_leaves_it()
    {
        var button = CreateButton(400, 100);
        using var stage = new UiStage(button);
        var clicks = 0;
        button.Clicked.Subscribe(_ => clicks++);
        // One short of half the width of 400, so the point is just inside the button at rest.
        var edge = ScriptedInput.PositionOf(button) + new Vector2(199, 0);

        stage.Player.MoveTo(edge).Press();
        // Half a second with the button held gives it time to shrink away from under the pointer
        // before the release.
        stage.Play(0.5);
        stage.Player.Release();
        stage.Play();
        Assert.Equal(1, clicks);

        // The release is at 199 + 60 = 259 from the centre, well outside, so the count stays at 1.
        stage.Player.MoveTo(edge).Press().MoveTo(edge + new Vector2(60, 0)).Release();
        stage.Play();
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Changing_to_another_window_with_the_button_held_clicks_nothing()
    {
        var button = CreateButton(400, 100);
        using var stage = new UiStage(button);
        var clicks = 0;
        button.Clicked.Subscribe(_ => clicks++);

        stage.Player.MoveTo(button).Press();
        stage.Play();
        Assert.True(stage.Loop.Module<Pointers>().IsHeld);

        // The new source reports a lost focus and no release. The pointer has to let go by itself,
        // and that must not count as a click.
        stage.Loop.Module<InputDevices>().Source = new OtherWindow();
        stage.Play();
        Assert.False(stage.Loop.Module<Pointers>().IsHeld);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void Buttons_in_the_world_can_be_clicked_where_the_camera_sees_them()
    {
        var button = CreateButton(100, 50).At(Side.Right);
        using var stage = new UiStage();
        var sign = Canvas.InWorld("Price", 500, 250, button);
        // Position and rotation put the sign askew to the camera, so the click is right only if
        // the pointer is projected onto the tilted canvas.
        sign.Transform.Position = new Vector3(2, 1, 6);
        sign.Transform.EulerAngles = new Vector3(30, 20, 0);
        stage.Loop.Stage.Add(sign.Object);
        stage.Loop.Module<MainCamera>().Show(new Vector3(0, 6, -4), Rotations.Euler(35, 5, 0), 35);
        var clicks = 0;
        button.Clicked.Subscribe(_ => clicks++);

        stage.Player.Click(button);
        stage.Play();
        Assert.Equal(1, clicks);

        // Clicks just beside the button.
        stage.Player.Click(ScriptedInput.PositionOf(button) - new Vector2(200, 0));
        stage.Play();
        Assert.Equal(1, clicks);

        // The stick catches every touch that hits nothing else.
        stage.Loop.Stage.Add(Canvas.OnScreen("Joystick", -1, new VirtualJoystick().Stretched()).Object);
        stage.Player.Click(button);
        stage.Play();
        Assert.Equal(2, clicks);
    }

    private static Button CreateButton(float width, float height) =>
        new Button().Sized(width, height).And(new Image { Color = Color.White });

    private sealed class OtherWindow : IInputSource
    {
        public void Read(InputFrame into) => into.HasLostFocus = true;
    }
}
