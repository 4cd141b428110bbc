/*
 * Builds the buttons of a console page that change running game state: clock scale, hero speed,
 * AI, camera, banner, rating popup and level. The entries are created anew at each call of
 * GetEntries, so their captions show the values of that moment, while their actions run later, on
 * a click. The hero's speed is kept in the application state and applied again at each level
 * start, because the hero of a new level doesn't know it.
 */
using System.Globalization;
using Game.App;
using Game.Buildings;
using Game.Units;
using Game.World;

namespace Game.UiViews.Console;

/// <summary>Changes the speed of the game and of the hero, and loads other levels.</summary>
public sealed class DebugSettingsPage(
    GameLoop loop,
    SignalBus signalBus,
    ISceneController sceneController,
    IApplicationState applicationState,
    ICharactersController charactersController,
    ITargetCameraController targetCameraController,
    UiBannerDebugPresenter banner,
    UiDebugAdIndicationViewPresenter debugAdIndication,
    IUiRateUsPresenter rateUsPopup) : IConsolePage, IInitialize
{
    /// <summary>
    /// Remembers the last choice for the caption of the switch. It isn't read back from the units,
    /// and a change reaches the units that exist at the click.
    /// </summary>
    private bool _isAiActive = true;

    public string Name => "Settings";

    /// <summary>Applies the speed of the hero again in each level.</summary>
    public void Initialize() => signalBus.Subscribe<SignalLevelStart>(() =>
    {
        // Null means that no speed has been entered yet, so the hero keeps its own.
        if (applicationState.SpeedMoveIncreaseFactor is { } factor)
            charactersController.PlayerMain?.SetSpeedMoveIncreaseFactor(factor);
    });

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        // Invalid input keeps the current scale here, whereas it resets the hero's speed to 1
        // below.
        yield return new($"Speed of the game: {Format(loop.Clock.Scale)}",
            text => loop.Clock.Scale = ParseFactor(text, loop.Clock.Scale));
        yield return new($"Speed of the hero: {Format(applicationState.SpeedMoveIncreaseFactor ?? 1)}", text =>
        {
            applicationState.SpeedMoveIncreaseFactor = ParseFactor(text, 1);
            charactersController.PlayerMain?.SetSpeedMoveIncreaseFactor(applicationState.SpeedMoveIncreaseFactor.Value);
        });
        yield return ConsoleEntry.Switch("AI", _isAiActive, SetAiActive);
        yield return new("Camera preset", ApplyCameraPreset);
        yield return ConsoleEntry.Switch("Banner", banner.IsShow(), value =>
        {
            banner.View.Show(value);
            debugAdIndication.View.Show(value);
        });
        yield return new("Ask for a rating", rateUsPopup.Open) { ClosesConsole = true };

        foreach (var levelName in sceneController.GetAllGameScenesInBuild())
        {
            var isCurrent = levelName == sceneController.GetLastLevelName;
            yield return new($"Go to {levelName}{(isCurrent ? " (here)" : "")}", () => sceneController.LoadLevel(levelName));
        }
    }

    private static string Format(float factor) => factor.ToString("0.0", CultureInfo.InvariantCulture);

    private static float ParseFactor(string text, float defaultFactor)
    {
        var isNumber = float.TryParse(text, CultureInfo.InvariantCulture, out var factor);
        // Zero, negative numbers, NaN and anything above 100 count as invalid, as does text: "2.5"
        // gives 2.5, but "0", "250" and "abc" give the default.
        return isNumber && factor is > 0 and <= 100 ? factor : defaultFactor;
    }

    private void ApplyCameraPreset(string text)
    {
        if (int.TryParse(text, out var number))
            targetCameraController.SetCameraPreset(number);
        else
            Log.Error($"'{text}' isn't the number of a camera");
    }

    private void SetAiActive(bool isActive)
    {
        _isAiActive = isActive;
        using var _ = charactersController.GetCharactersView(out var units);
        foreach (var unit in units.Select(static unit => unit.CharacterView.Value))
        {
            // The player's own character is skipped, so the switch affects the other units.
            if (unit != charactersController.PlayerMain)
                charactersController.PauseAi(unit, isActing: isActive);
        }
    }
}
