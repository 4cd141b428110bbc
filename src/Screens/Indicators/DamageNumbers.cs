using System.Numerics;
using Engine.Loop;

namespace Game.UiViews;

/// <summary>Numbers that rise from whoever was struck, and leave his health to be read.</summary>
internal sealed class DamageNumbers(UiCharactersIndicatorView view, ScreenPlaces places, RisingRoom room, GameLoop loop)
{
    /// <summary>
    /// Seconds in which blows on the same target are added up, and until it gets another number: a fight is to be seen, not
    /// to be read.
    /// </summary>
    private const double Gathering = 1, Pause = 2.6;

    /// <summary>Units that somebody may have gone meanwhile.</summary>
    private const float Step = 0.9f;

    /// <summary>Between the middles of a number and of the health bar beside it.</summary>
    private const float Gap = 0.36f;

    /// <summary>Of a digit, in the world.</summary>
    private const float Width = 0.28f;

    private readonly List<Shown> _shown = [];

    /// <summary>Over people's heads.</summary>
    /// <param name="bar">Where their health is written.</param>
    public void ShowAbove(float damage, Vector3 bar) => Add(damage, bar, static _ => Gap);

    /// <summary>Before the walls of a building, which are large enough.</summary>
    public void ShowBelow(float damage, Vector3 bar) => Add(damage, bar, static number => -Gap - number.OffsetY);

    private void Add(float damage, Vector3 bar, Func<UiResourceIndicatorView, float> lift)
    {
        var now = loop.Clock.Time;
        _shown.RemoveAll(shown => now >= shown.End);
        var known = _shown.FindIndex(shown => Vector3.Distance(shown.Bar, bar) < Step);
        if (known < 0)
        {
            _shown.Add(new Shown(bar, Show(damage, bar, lift), damage, now + Gathering, now + Pause));
            return;
        }

        if (now >= _shown[known].Written)
            return;
        var sum = _shown[known].Sum + damage;
        _shown[known] = _shown[known] with { Sum = sum };
        _shown[known].Number.TextCount.Value = Write(sum);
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

    /// <param name="Written">Until then the number may grow.</param>
    private readonly record struct Shown(Vector3 Bar, UiResourceIndicatorView Number, float Sum, double Written,
        double End);
}
