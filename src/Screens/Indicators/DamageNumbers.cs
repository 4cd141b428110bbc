using System.Numerics;

namespace Game.UiViews;

/// <summary>Numbers that rise from whoever was struck.</summary>
internal sealed class DamageNumbers(UiCharactersIndicatorView view, ScreenPlaces places, RisingRoom room)
{
    /// <summary>Above the health bar.</summary>
    private const float Lift = 2.3f;

    public void Show(float damage, Vector3 place)
    {
        var number = view.CollectionDamageIndicator.AddItem();
        number.Set(FormattableString.Invariant($"-{damage:F0}"), icon: null, showPlus: false);
        places.Rise(number, room.Take(place + new Vector3(0, Lift, 0)), number.OffsetY, number.Seconds,
            () => view.CollectionDamageIndicator.ReturnItem(number));
    }
}
