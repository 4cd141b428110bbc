using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;

namespace Content.Theme;

/// <summary>
/// Of all that can be bought in a list one thing has a green button: what the pointer was on last, or else the first. The
/// others only say what they cost, though a click buys them too.
/// </summary>
public sealed class Offers
{
    private static readonly RoundedBox Quiet = new()
    {
        Radius = 24,
        Top = Color.Hex("#EAF4CE"),
        Bottom = Color.Hex("#DBEBB4"),
        Rim = 3,
        RimColor = Color.Hex("#A6C47A"),
    };

    private readonly List<Button> _buttons = [];
    private Button? _picked;

    public Button Add(Button button) => button.And(new Offer(this, button));

    private Button? Foremost()
    {
        if (_buttons.Find(static button => button.IsPointedAt) is { } pointedAt)
            _picked = pointedAt;
        if (_picked is { Interactable: true, IsRunning: true })
            return _picked;
        Button? first = null;
        foreach (var button in _buttons)
        {
            if (button.Interactable && (first is null || button.Transform.Position.Y > first.Transform.Position.Y + 1))
                first = button;
        }

        return first;
    }

    private sealed class Offer(Offers all, Button button) : SceneComponent
    {
        private readonly Picture _usual = button.Body!.Picture!;

        protected override void OnEnabled() => all._buttons.Add(button);

        protected override void OnDisabled() => all._buttons.Remove(button);

        protected override void OnLateUpdate()
        {
            if (button.Interactable)
                button.Body!.Picture = all.Foremost() == button ? _usual : Quiet;
        }
    }
}
