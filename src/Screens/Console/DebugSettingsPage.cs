using System.Globalization;
using Engine.Composition;
using Engine.Logging;
using Engine.Loop;
using Game.Controllers.Cameras;
using Game.Controllers.Characters;
using Game.Controllers.Shadows;
using Game.Services.Vfx.Impls;
using Game.Signals;
using ProjectContext;

namespace Game.UiViews.Console;

/// <summary>How fast things go, how they look, and where the game goes on.</summary>
public sealed class DebugSettingsPage(GameLoop loop, SignalBus signalBus, ISceneController sceneController,
    IApplicationState applicationState, ICharactersController charactersController, IFakeShadowController fakeShadows,
    ITargetCameraController camera, IVisualEffectsService effects) : IConsolePage, IInitialize
{
    public string Name => "Settings";

    /// <summary>The hero stays fast from scene to scene.</summary>
    public void Initialize() => signalBus.Subscribe<SignalLevelStart>(() =>
    {
        if (applicationState.SpeedMoveIncreaseFactor is { } factor)
            charactersController.PlayerMain?.SetSpeedMoveIncreaseFactor(factor);
    });

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        yield return new($"Speed of the game: {Text(loop.Clock.Scale)}", text => loop.Clock.Scale = Read(text, loop.Clock.Scale));
        yield return new($"Speed of the hero: {Text(applicationState.SpeedMoveIncreaseFactor ?? 1)}", text =>
        {
            applicationState.SpeedMoveIncreaseFactor = Read(text, 1);
            charactersController.PlayerMain?.SetSpeedMoveIncreaseFactor(applicationState.SpeedMoveIncreaseFactor.Value);
        });
        yield return new("The others stand still", () => SetThinking(false));
        yield return new("The others go on", () => SetThinking(true));
        yield return new("Camera of this number", text => camera.SetCameraPreset((int)Read(text, 1)));
        yield return new($"Soft shadows: {fakeShadows.IsShadowEnableOnCurrentPlatform()}", () =>
        {
            fakeShadows.SetShadowEnable(!fakeShadows.IsShadowEnableOnCurrentPlatform());
            fakeShadows.UpdateShadowState();
        });
        yield return new($"Outlines: {effects.OutlineEnabled}", () => effects.OutlineEnabled = !effects.OutlineEnabled);
        yield return new($"The log tells: {Log.Minimum}",
            static () => Log.Minimum = Log.Minimum == LogLevel.Info ? LogLevel.Error : LogLevel.Info);
        yield return new("Log an error", static () => Log.Error($"[{nameof(DebugSettingsPage)}] Test"));
        foreach (var level in sceneController.GetAllGameScenesInBuild())
            yield return new($"Go to {level}", () => sceneController.LoadLevel(level));
    }

    private static string Text(float value) => value.ToString("0.0", CultureInfo.InvariantCulture);

    private static float Read(string text, float usual) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var value) && value is > 0 and <= 100 ? value : usual;

    private void SetThinking(bool value)
    {
        using var _ = charactersController.GetCharactersView(out var units);
        foreach (var unit in units.Select(static unit => unit.CharacterView.Value))
        {
            if (unit != charactersController.PlayerMain)
                charactersController.PauseAi(unit, value);
        }
    }
}
