namespace Game.UiViews;

/// <summary>Numbers that rise from whoever was struck, and leave his health to be read.</summary>
internal sealed class DamageNumbers(UiCharactersIndicatorView view, ScreenPlaces places, RisingRoom room)
{
    /// <summary>Between the middles of a number and of the health bar beside it.</summary>
    private const float Gap = 0.36f;

    /// <summary>Of a digit, in the world.</summary>
    private const float Width = 0.28f;

    /// <param name="bar">Where the health of what was struck is written.</param>
    /// <param name="isBuilding">It has walls before which there is room; over people's heads there is more.</param>
    public void Show(float damage, Vector3 bar, bool isBuilding)
    {
        var number = view.CollectionDamageIndicator.AddItem();
        var text = FormattableString.Invariant($"-{damage:F0}");
        number.Set(text, icon: null, showPlus: false);
        var lift = isBuilding ? -Gap - number.OffsetY : Gap;
        var place = room.Take(bar + new Vector3(0, lift, 0), Width * text.Length, number.OffsetY);
        places.Rise(number, place, number.OffsetY, number.Seconds,
            () => view.CollectionDamageIndicator.ReturnItem(number));
    }
}
