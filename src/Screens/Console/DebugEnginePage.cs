/*
 * Lists switches and buttons that change rendering, animation, colliders and logging while the
 * game runs. Some switches read their state from the module or service they control. Animators,
 * canvases and piles have no such common state, so the page remembers the last choice in its own
 * fields and applies it to the objects that exist at that moment.
 */
using Engine.Diagnostics;
using Game.Buildings;
using Game.Effects;
using Game.Levels;
using Utils;

namespace Game.UiViews.Console;

/// <summary>Turns parts of the rendering off, to find out what takes time in a frame.</summary>
public sealed class DebugEnginePage(GameLoop loop, IFakeShadowController fakeShadowController,
    IVisualEffectsService visualEffectsService, IBuildingsProvider buildingsProvider)
    : IConsolePage
{
    /// <summary>
    /// Only remembers the last click. Objects created afterwards aren't changed, so the switch can
    /// differ from what they do.
    /// </summary>
    private bool _hasAnimators = true;
    private bool _hasWorldCanvases = true;
    private bool _hasPiles = true;
    private bool _hasReportedHang;

    public string Name => "Engine";

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        var screen = loop.Module<Screen>();
        var overlay = loop.Module<DebugOverlay>();
        yield return ConsoleEntry.Switch("Frame times", overlay.IsShown, value => overlay.IsShown = value);
        yield return ConsoleEntry.Switch("Shadows", screen.ShowsShadows, value => screen.ShowsShadows = value);
        yield return ConsoleEntry.Switch("Soft shadows", fakeShadowController.IsShadowEnableOnCurrentPlatform(), value =>
        {
            // The new setting comes first, so that the update below already works with it.
            fakeShadowController.SetShadowEnable(value);
            fakeShadowController.UpdateShadowState();
        });
        yield return ConsoleEntry.Switch("Outlines", visualEffectsService.OutlineEnabled,
            value => visualEffectsService.OutlineEnabled = value);

        yield return ConsoleEntry.Switch("Animators", _hasAnimators, EnableAnimators);
        yield return ConsoleEntry.Switch("Canvases in the world", _hasWorldCanvases, SwitchWorldCanvases);
        yield return ConsoleEntry.Switch("Piles of goods", _hasPiles, ShowPiles);
        // A button and not a switch, since destroyed colliders can't be turned on again.
        yield return new($"Destroy {loop.Stage.FindAll<CapsuleCollider>().Count} colliders",
            () => loop.Stage.FindAll<CapsuleCollider>(withInactive: true).ForEach(static collider => collider.Destroy()));

        // Switches between two levels only: on is Info, off is Error. Any other minimum is shown
        // as off.
        yield return ConsoleEntry.Switch("Log everything", Log.Minimum == LogLevel.Info,
            static value => Log.Minimum = value ? LogLevel.Info : LogLevel.Error);
        yield return new("Log an error", static () => Log.Error("Test"));
        if (!_hasReportedHang)
            yield return new("Report a hang", ReportHang);
    }

    private void EnableAnimators(bool areEnabled)
    {
        _hasAnimators = areEnabled;
        // Includes inactive objects, which would otherwise keep the old setting when they are
        // activated later.
        foreach (var animator in loop.Stage.FindAll<StateAnimator>(withInactive: true))
            animator.Enabled = areEnabled;
    }

    /// <summary>Inverts each canvas, so those that were hidden before are shown while the others are hidden.</summary>
    private void SwitchWorldCanvases(bool areVisible)
    {
        // Stored only for the switch; the loop ignores it. A second click restores each canvas,
        // provided that nothing else has changed it in between.
        _hasWorldCanvases = areVisible;
        foreach (var canvas in loop.Stage.FindAll<Canvas>(withInactive: true).Where(static canvas => canvas.IsInWorld))
            canvas.Enabled = !canvas.Enabled;
    }

    private void ShowPiles(bool areVisible)
    {
        _hasPiles = areVisible;
        // The list of zones belongs to this disposable and mustn't be kept after the method ends.
        using var _ = buildingsProvider.GetCollectionZones(out var zones);
        foreach (var zone in zones)
            zone.BuildingCollectionZone.Data.StockZone?.Show(areVisible);
    }

    /// <summary>Sends a test report that the game has stopped responding. The button then disappears.</summary>
    private void ReportHang()
    {
        // Set before the report, so that the button is gone even if the call below fails.
        _hasReportedHang = true;
        AnrWatcher.EmitANR();
    }
}
