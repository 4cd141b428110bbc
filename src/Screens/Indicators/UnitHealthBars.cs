using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>The health bars above units, for as long as the units exist.</summary>
/// <param name="occupied">Areas of the screen that are already occupied or have to stay visible, in pixels.</param>
/// <param name="translate">Returns the text for a localization key.</param>
internal sealed class UnitHealthBars(
    UiCharactersIndicatorView view,
    WorldToScreenPlacer places,
    FloatingNumberLayout layout,
    GameData gameData,
    List<Rect> occupied,
    Func<string, string> translate)
{
    private const float HeroScale = 1.35f;

    /// <summary>Delay with which a bar follows the head, in seconds. Without it, the bar would shake with each step.</summary>
    private const float HeadDelay = 0.2f;

    private readonly Dictionary<CharacterView, (UiHealthBarIndicatorView Bar, UiCollection<UiHealthBarIndicatorView> List)>
        _bars = [];

    private CharacterView? _hero;

    private bool IsHiddenWhenFull => gameData.showHealthBars == EShowHealthBars.HealthNotFull;

    public void Add(CharacterView unit)
    {
        if (_bars.ContainsKey(unit) || (gameData.showOnlyIsMainPlayer && unit is { IsEnemy: false, IsMainPlayer: false }))
            return;

        var list = !unit.IsEnemy ? view.CollectionUiHealthBarIndicators
            : unit.CharacterData is { IsBoss: true } ? view.CollectionUiHealthBarIndicatorsEnemyBig
            : view.CollectionUiHealthBarIndicatorsEnemy;
        var bar = list.AddItem();

        // The larger bar makes the hero easier to find in a crowd.
        bar.Transform.LocalScale = new Vector3(unit.IsMainPlayer ? HeroScale : 1);
        bar.TextHealth.Object.Active = unit.IsMainPlayer || bar.StaysInPlace;
        bar.TextName?.Value = translate($"character_caption_{unit.CharacterData!.Id}");
        bar.OffsetFromFeet = GetOffset(unit);
        _bars.Add(unit, (bar, list));
        if (unit.IsMainPlayer)
            _hero = unit;
        unit.Health.Subscribe(_ => OnCharacterHealthChange(bar, unit)).EndWith(bar.Object);
        bar.Object.Active = !IsHiddenWhenFull && (unit.IsMainPlayer || !gameData.showOnlyIsMainPlayer);
    }

    public void Remove(CharacterView unit)
    {
        if (_bars.Remove(unit, out var entry))
            entry.List.RemoveItem(entry.Bar);
    }

    /// <summary>Positions the bar of the hero. Both always stay visible, so other bars have to avoid them.</summary>
    public void PlaceHero()
    {
        if (!_hero.Exists() || !_bars.TryGetValue(_hero, out var own))
            return;

        Place(_hero, own.Bar);
        ReserveSpace(_hero.Transform.Position, PlaceOver(_hero, own.Bar));
    }

    /// <summary>Positions the other bars. A bar that would cover an earlier one is hidden.</summary>
    public void PlaceOthers()
    {
        foreach (var (unit, (bar, _)) in _bars)
        {
            if (unit != _hero && unit.Exists())
                Place(unit, bar);
        }
    }

    /// <returns>World position of the health bar of the unit that stands there.</returns>
    public Vector3 PlaceAt(Vector3 feet)
    {
        foreach (var (unit, (bar, _)) in _bars)
        {
            if (unit.Exists() && unit.Transform.Position == feet)
                return PlaceOver(unit, bar);
        }

        return feet + new Vector3(0, gameData.healsBarCharacterOffsetY, 0);
    }

    private static Vector3 PlaceOver(CharacterView unit, UiHealthBarIndicatorView bar) =>
        (unit.Body ?? unit.Transform).Position + bar.OffsetFromFeet;

    /// <summary>The bar is above the head, since large raiders bend down when they strike.</summary>
    private Vector3 GetOffset(CharacterView unit)
    {
        var head = unit.Head ?? unit.Transform;
        return head.Position + new Vector3(0, gameData.healsBarCharacterOffsetY * head.WorldScale.Y, 0)
            - (unit.Body ?? unit.Transform).Position;
    }

    private void Place(CharacterView unit, UiHealthBarIndicatorView bar)
    {
        if (!bar.IsShow())
            return;

        bar.OffsetFromFeet = Vector3.Lerp(bar.OffsetFromFeet, GetOffset(unit),
            Eases.SmoothingFactor(view.Loop.Clock.Delta, HeadDelay));
        var over = PlaceOver(unit, bar);
        if (!bar.StaysInPlace)
            places.Put(bar, over);
        var place = bar.RectOf().WorldBounds;
        bar.FadeGroup.Alpha = GetAlpha();
        if (bar.FadeGroup.Alpha == 0)
            return;

        occupied.Add(place);
        if (!bar.StaysInPlace)
            layout.AddBar(over);

        float GetAlpha()
        {
            if (unit.IsMainPlayer)
                return 1;

            // Dead units and units outside the screen have no bar. Units on a tower use the bar of the tower.
            if (unit.IsDeath || unit.IsTowerCharacter || !IsOnScreen(unit))
                return 0;
            if (bar.StaysInPlace)
                return 1;

            // In front of a building that hides the unit, the bar would seem to belong to the building.
            return (gameData.showHealthBars == EShowHealthBars.Always || IsFree(place))
                && !view.Loop.Module<Occluders>().IsHidden(over) ? 1 : 0;
        }
    }

    /// <summary>Keeps other indicators away from the hero, from his feet up to his health bar.</summary>
    private void ReserveSpace(Vector3 feet, Vector3 bar)
    {
        var camera = view.Loop.Module<MainCamera>().View;
        var foot = camera.WorldToScreen(feet);
        var top = camera.WorldToScreen(bar);
        var half = (top.Y - foot.Y) / 3;
        occupied.Add(Rect.FromCorners(new Vector2(foot.X - half, foot.Y), new Vector2(foot.X + half, top.Y)));
        layout.AddBar(Vector3.Lerp(feet, bar, 0.25f));
        layout.AddBar(Vector3.Lerp(feet, bar, 0.75f));
    }

    /// <summary>Whether the unit's feet are on the screen.</summary>
    private bool IsOnScreen(CharacterView unit)
    {
        var camera = view.Loop.Module<MainCamera>().View;
        var place = camera.WorldToScreen(unit.Transform.Position);
        return place.Z > 0 && new Rect(Vector2.Zero, camera.ScreenSize).Contains(new Vector2(place.X, place.Y));
    }

    private bool IsFree(Rect place)
    {
        var screen = new Rect(Vector2.Zero, view.Loop.Module<MainCamera>().View.ScreenSize);
        if (!screen.Contains(place.Min) || !screen.Contains(place.Max)
            || view.Loop.Module<HudAreas>().Covers(place))
        {
            return false;
        }

        foreach (var other in occupied)
        {
            if (!other.Overlap(place).IsEmpty)
                return false;
        }

        return true;
    }

    private void OnCharacterHealthChange(UiHealthBarIndicatorView bar, CharacterView unit)
    {
        // Damage by the player's soldiers doesn't make a hidden bar appear: those fights are often far away.
        if (!bar.IsShow() && unit.Damaging is { IsMainPlayer: false, IsEnemy: false })
            return;

        var fraction = unit.MaxHealth > 0 ? unit.Health.Value / unit.MaxHealth : 0;
        bar.TextHealth.Value = ((int)MathF.Max(0, unit.Health.Value)).ToFormatNumber();
        if (IsHiddenWhenFull)
            UpdateVisibility(bar, fraction);
        if (!bar.IsShow())
            return;

        bar.ShowEffectApplyDamage();
        bar.Slider.Fill = fraction;
        bar.SliderLazy.FillTo(fraction, gameData.healthBarSliderLazyChangeDuration);
    }

    private void UpdateVisibility(UiHealthBarIndicatorView bar, float fraction)
    {
        if (fraction < 1)
        {
            // The unit may have been at full health for a moment, which has started the timer.
            bar.HideTimer?.Kill();
            bar.Object.Active = true;
        }
        else if (bar.IsShow() && bar.HideTimer is not { HasEnded: false })
        {
            bar.HideTimer = bar.Loop.Timers.After(gameData.hideHealthBarTime, () => bar.Object.Active = false).EndWith(bar);
        }
    }
}
