using System.Numerics;

namespace Game.UiViews;

/// <summary>Numbers that rise from whoever was struck, and leave his health to be read.</summary>
internal sealed class DamageNumbers(UiCharactersIndicatorView view, ScreenPlaces places, RisingRoom room)
{
    /// <summary>Between the middles of a number and of the health bar beside it.</summary>
    private const float Gap = 0.7f;

    /// <summary>Of a digit, in the world.</summary>
    private const float Width = 0.38f;

    /// <summary>Over people's heads.</summary>
    /// <param name="bar">Where their health is written.</param>
    public void ShowAbove(float damage, Vector3 bar) => Show(damage, bar, static _ => Gap);

    /// <summary>Before the walls of a building, which are large enough.</summary>
    public void ShowBelow(float damage, Vector3 bar) => Show(damage, bar, static number => -Gap - number.OffsetY);

    private void Show(float damage, Vector3 bar, Func<UiResourceIndicatorView, float> lift)
    {
        var number = view.CollectionDamageIndicator.AddItem();
        var text = FormattableString.Invariant($"-{damage:F0}");
        number.Set(text, icon: null, showPlus: false);
        var place = room.Take(bar + new Vector3(0, lift(number), 0), Width * text.Length, number.OffsetY);
        places.Rise(number, place, number.OffsetY, number.Seconds,
            () => view.CollectionDamageIndicator.ReturnItem(number));
    }
}
