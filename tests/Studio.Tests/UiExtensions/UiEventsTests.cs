/*
 * Plays a scripted click on a button and compares the pointer events that reach UiEvents, in their
 * order, with an expected list.
 */
using UiExtensions;

namespace Studio.Tests.UiExtensions;

public sealed class UiEventsTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// A locked button silences the events only if UiEvents is told to ask for it; the last case is
    /// locked too, but is heard in full.
    /// </summary>
    [Theory]
    [InlineData(true, true, "enter down up click exit")]
    [InlineData(false, true, "")]
    [InlineData(false, false, "enter down up click exit")]
    public void The_pointer_is_heard_unless_the_button_is_locked(bool isInteractable, bool asksButton, string events)
    {
        var diary = new List<string>();
        var button = new Button { Interactable = isInteractable }.Sized(200, 80).With(new Image().Stretched()).And(new UiEvents
        {
            NeedCheckButtonInteractable = asksButton,
            OnPointerEnter = () => diary.Add("enter"),
            OnPointerDown = () => diary.Add("down"),
            OnPointerUp = () => diary.Add("up"),
            OnClick = () => diary.Add("click"),
            OnPointerExit = () => diary.Add("exit"),
        });
        _loop.Stage.Add(Canvas.OnScreen("CanvasUI", 0, button).Object);
        var player = new ScriptedInput();
        _loop.Module<InputDevices>().Source = player;

        // Moving to the point (1, 1) takes the pointer off the button, which brings the final
        // exit.
        player.Click(button).MoveTo(Vector2.One);
        _loop.RunVirtual(1);

        Assert.Equal(events, string.Join(' ', diary));
    }
}
