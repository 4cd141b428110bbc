using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>The health bars above units, for as long as the units exist.</summary>
/// <param name="occupiedAreas">Areas of the screen that are already occupied or have to stay visible, in pixels.</param>
/// <param name="translate">Returns the text for a localization key.</param>
internal sealed class UnitHealthBars(
    UiCharactersIndicatorView view,
    WorldToScreenPlacer worldToScreenPlacer,
    FloatingNumberLayout layout,
    GameData gameData,
    List<Rect> occupiedAreas,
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

        var list = GetList(unit);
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
        if (!_hero.Exists() || !_bars.TryGetValue(_hero, out var entry))
            return;

        Place(_hero, entry.Bar);
        ReserveSpace(_hero.Transform.Position, GetBarPosition(_hero, entry.Bar));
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
    public Vector3 GetBarPosition(Vector3 feet)
    {
        foreach (var (unit, (bar, _)) in _bars)
        {
            if (unit.Exists() && unit.Transform.Position == feet)
                return GetBarPosition(unit, bar);
        }

        return feet + new Vector3(0, gameData.healsBarCharacterOffsetY, 0);
    }

    private UiCollection<UiHealthBarIndicatorView> GetList(CharacterView unit)
    {
        if (!unit.IsEnemy)
            return view.CollectionUiHealthBarIndicators;

        return unit.CharacterData is { IsBoss: true }
            ? view.CollectionUiHealthBarIndicatorsEnemyBig
            : view.CollectionUiHealthBarIndicatorsEnemy;
    }

    private static Vector3 GetBarPosition(CharacterView unit, UiHealthBarIndicatorView bar) =>
        (unit.Body ?? unit.Transform).Position + bar.OffsetFromFeet;

    /// <summary>
    /// Returns the position of the bar relative to the unit's feet. The bar follows the head, since large raiders bend down
    /// when they attack.
    /// </summary>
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
        var position = GetBarPosition(unit, bar);
        if (!bar.StaysInPlace)
            worldToScreenPlacer.Put(bar, position);

        var bounds = bar.RectOf().WorldBounds;
        var isVisible = IsVisible();
        bar.FadeGroup.Alpha = isVisible ? 1 : 0;
        if (!isVisible)
            return;

        occupiedAreas.Add(bounds);
        if (!bar.StaysInPlace)
            layout.AddBar(position);

        bool IsVisible()
        {
            if (unit.IsMainPlayer)
                return true;

            // Dead units and units outside the screen have no bar. Units on a tower use the bar of the tower.
            if (unit.IsDeath || unit.IsTowerCharacter || !IsOnScreen(unit))
                return false;
            if (bar.StaysInPlace)
                return true;

            // In front of a building that hides the unit, the bar would seem to belong to the building.
            var hasSpace = gameData.showHealthBars == EShowHealthBars.Always || IsFree(bounds);
            return hasSpace && !view.Loop.Module<Occluders>().IsHidden(position);
        }
    }

    /// <summary>Keeps other indicators away from the hero, from his feet up to his health bar.</summary>
    private void ReserveSpace(Vector3 feetPosition, Vector3 barPosition)
    {
        var camera = view.Loop.Module<MainCamera>().View;
        var bottom = camera.WorldToScreen(feetPosition);
        var top = camera.WorldToScreen(barPosition);
        var halfWidth = (top.Y - bottom.Y) / 3;
        var bottomLeft = new Vector2(bottom.X - halfWidth, bottom.Y);
        var topRight = new Vector2(bottom.X + halfWidth, top.Y);
        occupiedAreas.Add(Rect.FromCorners(bottomLeft, topRight));

        // Numbers only avoid single points, so the body has two of them.
        layout.AddBar(Vector3.Lerp(feetPosition, barPosition, 0.25f));
        layout.AddBar(Vector3.Lerp(feetPosition, barPosition, 0.75f));
    }

    /// <summary>Whether the unit's feet are on the screen.</summary>
    private bool IsOnScreen(CharacterView unit)
    {
        var camera = view.Loop.Module<MainCamera>().View;
        var position = camera.WorldToScreen(unit.Transform.Position);
        return position.Z > 0 && new Rect(Vector2.Zero, camera.ScreenSize).Contains(new Vector2(position.X, position.Y));
    }

    /// <summary>Whether the area is on the screen and covers neither the HUD nor another indicator.</summary>
    private bool IsFree(Rect area)
    {
        var screen = new Rect(Vector2.Zero, view.Loop.Module<MainCamera>().View.ScreenSize);
        if (!screen.Contains(area.Min) || !screen.Contains(area.Max) || view.Loop.Module<HudAreas>().Covers(area))
            return false;

        foreach (var occupiedArea in occupiedAreas)
        {
            if (!occupiedArea.Overlap(area).IsEmpty)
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
