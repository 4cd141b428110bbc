namespace Content.Theme;

/// <summary>
/// A list of buy buttons in which only one is bright: the one that was hovered last, or else the top one. The others
/// are paler, but still raised, since flat buttons would look disabled.
/// </summary>
public sealed class BuyButtons
{
    private static readonly RoundedBox PaleBox = new()
    {
        Radius = 24,
        Top = Color.Hex("#B9E08C"),
        Bottom = Color.Hex("#98CC68"),
        BorderWidth = 4,
        BorderColor = Color.Hex("#3F6B35"),
        Lip = 10,
        LipColor = Color.Hex("#6BA046"),
    };

    private readonly List<Button> _buttons = [];
    private Button? _lastHovered;

    public Button Add(Button button) => button.And(new ChangesBrightness(this, button));

    private void UpdateLastHovered()
    {
        if (_buttons.Find(static button => button.IsPointedAt) is { } hoveredButton)
            _lastHovered = hoveredButton;
    }

    private Button? FindBrightButton()
    {
        if (_lastHovered is { Interactable: true, IsRunning: true })
            return _lastHovered;

        // Of several buttons side by side, the first one counts. Their heights can differ by less than one unit.
        Button? topButton = null;
        foreach (var button in _buttons)
        {
            if (button.Interactable && (topButton is null || button.Transform.Position.Y > topButton.Transform.Position.Y + 1))
                topButton = button;
        }

        return topButton;
    }

    private sealed class ChangesBrightness(BuyButtons list, Button button) : SceneComponent
    {
        private readonly Picture _brightBody = button.Body!.Picture!;

        protected override void OnEnabled() => list._buttons.Add(button);

        protected override void OnDisabled() => list._buttons.Remove(button);

        protected override void OnLateUpdate()
        {
            if (!button.Interactable)
                return;

            list.UpdateLastHovered();
            button.Body!.Picture = list.FindBrightButton() == button ? _brightBody : PaleBox;
        }
    }
}
