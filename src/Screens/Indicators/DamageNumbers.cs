namespace Game.UiViews;

/// <summary>Damage numbers, which rise from a target without covering its health bar.</summary>
internal sealed class DamageNumbers(UiCharactersIndicatorView view, WorldToScreenPlacer worldToScreenPlacer,
    FloatingNumberLayout layout)
{
    /// <summary>Vertical distance between the centres of a number and the health bar, in world units.</summary>
    private const float BarDistance = 0.36f;

    /// <summary>Width of a digit, in world units.</summary>
    private const float DigitWidth = 0.28f;

    /// <param name="barPosition">World position of the target's health bar.</param>
    /// <param name="isBuilding">
    /// Whether the target is a building. Its numbers rise below the health bar, and those of units above it.
    /// </param>
    public void Show(float damage, Vector3 barPosition, bool isBuilding)
    {
        var number = view.CollectionDamageIndicator.AddItem();
        var text = FormattableString.Invariant($"-{damage:F0}");
        number.Set(text, icon: null, showPlus: false);

        var offsetY = isBuilding ? -BarDistance - number.OffsetY : BarDistance;
        var wantedPosition = barPosition + new Vector3(0, offsetY, 0);
        var position = layout.ReservePosition(wantedPosition, DigitWidth * text.Length, number.OffsetY, number.Seconds);
        worldToScreenPlacer.Rise(number, position, number.OffsetY, number.Seconds,
            () => view.CollectionDamageIndicator.ReturnItem(number));
    }
}
