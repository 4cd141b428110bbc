using System.Numerics;
using Engine.Loop;

namespace Game.UiViews;

/// <summary>Numbers that rise from whoever was struck, and leave his health to be read.</summary>
internal sealed class DamageNumbers(UiCharactersIndicatorView view, ScreenPlaces places, RisingRoom room, GameLoop loop)
{
    /// <summary>Seconds in which blows on the same building are added up.</summary>
    private const double Gathering = 0.5;

    /// <summary>Between the middles of a number and of the health bar beside it.</summary>
    private const float Gap = 0.7f;

    /// <summary>Of a digit, in the world.</summary>
    private const float Width = 0.38f;

    private readonly Dictionary<Vector3, (UiResourceIndicatorView Number, float Sum, double End)> _buildings = [];

    /// <summary>Over people's heads.</summary>
    /// <param name="bar">Where their health is written.</param>
    public void ShowAbove(float damage, Vector3 bar) => Show(damage, bar, static _ => Gap);

    /// <summary>
    /// Before the walls of a building, which are large enough. Many strike it at once: one number says what they do
    /// together.
    /// </summary>
    public void ShowBelow(float damage, Vector3 bar)
    {
        var now = loop.Clock.Time;
        if (_buildings.TryGetValue(bar, out var shown) && now < shown.End)
        {
            _buildings[bar] = shown with { Sum = shown.Sum + damage };
            shown.Number.TextCount.Value = Write(shown.Sum + damage);
            return;
        }

        var number = Show(damage, bar, static number => -Gap - number.OffsetY);
        _buildings[bar] = (number, damage, now + Gathering);
    }

    private static string Write(float damage) => FormattableString.Invariant($"-{damage:F0}");

    private UiResourceIndicatorView Show(float damage, Vector3 bar, Func<UiResourceIndicatorView, float> lift)
    {
        var number = view.CollectionDamageIndicator.AddItem();
        var text = Write(damage);
        number.Set(text, icon: null, showPlus: false);
        var place = room.Take(bar + new Vector3(0, lift(number), 0), Width * text.Length, number.OffsetY);
        places.Rise(number, place, number.OffsetY, number.Seconds,
            () => view.CollectionDamageIndicator.ReturnItem(number));
        return number;
    }
}
