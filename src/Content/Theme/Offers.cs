namespace Content.Theme;

/// <summary>
/// Of all that can be bought in a list one thing has a bright button: what the pointer was on last, or else the first. The
/// others are quieter, but raised like it: nobody buys by a click on what he takes for closed.
/// </summary>
public sealed class Offers
{
    private static readonly RoundedBox Quiet = new()
    {
        Radius = 24,
        Top = Color.Hex("#B9E08C"),
        Bottom = Color.Hex("#98CC68"),
        Rim = 4,
        RimColor = Color.Hex("#3F6B35"),
        Lip = 10,
        LipColor = Color.Hex("#6BA046"),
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
