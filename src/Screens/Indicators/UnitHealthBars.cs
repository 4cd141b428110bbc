using Game.Guide;
using Game.Tables;
using Game.Ui;
using Game.Units;
using R3;

namespace Game.UiViews;

/// <summary>Health over the heads of units, from their first day to their last.</summary>
/// <param name="written">Where others are written already, and what else has to be seen; in pixels.</param>
/// <param name="translate">Finds the text of a key.</param>
internal sealed class UnitHealthBars(UiCharactersIndicatorView view, ScreenPlaces places, RisingRoom room,
    GameData gameData, List<Rect> written, Func<string, string> translate)
{
    private const float HeroScale = 1.35f;

    /// <summary>Of the hero.</summary>
    private const float Height = 1.8f;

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
        // In a throng one finds him by it.
        bar.Transform.LocalScale = new Vector3(unit.IsMainPlayer ? HeroScale : 1);
        bar.TextHealth.Object.Active = unit.IsMainPlayer || bar.StaysInPlace;
        if (bar.TextName is { } name)
            name.Value = translate($"character_caption_{unit.CharacterData!.Id}");
        _bars.Add(unit, (bar, list));
        if (unit.IsMainPlayer)
            _hero = unit;
        unit.Health.Subscribe(_ => OnHealthChange(bar, unit)).EndWith(bar.Object);
        bar.Object.Active = !IsHiddenWhenFull && (unit.IsMainPlayer || !gameData.showOnlyIsMainPlayer);
    }

    public void Remove(CharacterView unit)
    {
        if (_bars.Remove(unit, out var entry))
            entry.List.RemoveItem(entry.Bar);
    }

    /// <summary>He and his health are always seen.</summary>
    public void PlaceHero()
    {
        if (!_hero.Exists() || !_bars.TryGetValue(_hero, out var own))
            return;
        Place(_hero, own.Bar);
        KeepInSight(_hero.Transform.Position);
    }

    /// <summary>
    /// In a throng nobody could read one number over another: whoever was there first keeps his.
    /// </summary>
    public void PlaceOthers()
    {
        foreach (var (unit, (bar, _)) in _bars)
        {
            if (unit != _hero && unit.Exists())
                Place(unit, bar);
        }
    }

    /// <returns>Where the health of whoever stands there is written.</returns>
    public Vector3 PlaceAt(Vector3 feet)
    {
        foreach (var unit in _bars.Keys)
        {
            if (unit.Exists() && unit.Transform.Position == feet)
                return PlaceOver(unit);
        }

        return feet + new Vector3(0, gameData.healsBarCharacterOffsetY, 0);
    }

    private Vector3 PlaceOver(CharacterView unit)
    {
        var body = unit.Body ?? unit.Transform;
        return body.Position + new Vector3(0, gameData.healsBarCharacterOffsetY * unit.Size * body.WorldScale.Y, 0);
    }

    private void Place(CharacterView unit, UiHealthBarIndicatorView bar)
    {
        if (!bar.IsShow())
            return;
        var over = PlaceOver(unit);
        if (!bar.StaysInPlace)
            places.Put(bar, over);
        var place = bar.RectOf().WorldBounds;
        bar.FadeGroup.Alpha = Strength();
        if (bar.FadeGroup.Alpha == 0)
            return;
        written.Add(place);
        if (!bar.StaysInPlace)
            room.AddBar(over);

        float Strength()
        {
            if (unit.IsMainPlayer)
                return 1;
            // Over nobody his health would say nothing, and on a tower it is the tower's.
            if (unit.IsDeath || unit.IsTowerCharacter || !IsInSight(unit))
                return 0;
            if (bar.StaysInPlace)
                return 1;
            // Before a house that hides him it would seem to be the house's.
            return (gameData.showHealthBars == EShowHealthBars.Always || IsFree(place))
                && !view.Loop.Module<ThingsInTheWay>().Hide(over) ? 1 : 0;
        }
    }

    private void KeepInSight(Vector3 feet)
    {
        var camera = view.Loop.Module<MainCamera>().View;
        var (foot, head) = (camera.WorldToScreen(feet), camera.WorldToScreen(feet + new Vector3(0, Height, 0)));
        var half = (head.Y - foot.Y) / 3;
        written.Add(Rect.FromCorners(new Vector2(foot.X - half, foot.Y), new Vector2(foot.X + half, head.Y)));
        room.AddBar(feet + new Vector3(0, Height * 0.25f, 0));
        room.AddBar(feet + new Vector3(0, Height * 0.75f, 0));
    }

    /// <summary>His feet are in the picture.</summary>
    private bool IsInSight(CharacterView unit)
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
            return false;
        foreach (var other in written)
        {
            if (!other.Overlap(place).IsEmpty)
                return false;
        }

        return true;
    }

    private void OnHealthChange(UiHealthBarIndicatorView bar, CharacterView unit)
    {
        // What soldiers do to each other far away is no news.
        if (!bar.IsShow() && unit.Damaging is { IsMainPlayer: false, IsEnemy: false })
            return;
        var share = unit.MaxHealth > 0 ? unit.Health.Value / unit.MaxHealth : 0;
        bar.TextHealth.Value = ((int)MathF.Max(0, unit.Health.Value)).ToFormatNumber();
        if (IsHiddenWhenFull)
            ShowWhileHurt(bar, share);
        if (!bar.IsShow())
            return;
        bar.ShowEffectApplyDamage();
        bar.Slider.Fill = share;
        bar.SliderLazy.FillTo(share, gameData.healthBarSliderLazyChangeDuration);
    }

    private void ShowWhileHurt(UiHealthBarIndicatorView bar, float share)
    {
        if (share < 1)
        {
            // He may have been well for a moment.
            bar.HideTimer?.Kill();
            bar.Object.Active = true;
        }
        else if (bar.IsShow() && bar.HideTimer is not { IsOver: false })
        {
            bar.HideTimer = bar.Loop.Timers.After(gameData.hideHealthBarTime, () => bar.Object.Active = false).EndWith(bar);
        }
    }
}
