using Content.Levels;
using Content.Models.Raiders;
using Content.Moments;
using Game.Battle;
using Game.Units;

namespace Content.Buildings;

/// <summary>The show when the hero captures the keep of an island.</summary>
internal static class KeepCapture
{
    /// <summary>Seconds of cheering before the result is shown.</summary>
    private const float CheerSeconds = 3.6f;

    /// <summary>Distance from the keep within which units and standards take part in the capture, in world units.</summary>
    private const float CaptureRadius = 15;

    /// <param name="weather">Weather of the island, which clears up.</param>
    public static void Play(CompleteLevelTriggerZone castle, Weather weather) =>
        GateFallen.Play(ModelOf(castle), UnitsNear(castle, CaptureRadius), () => Finish(castle, weather));

    private static void Finish(CompleteLevelTriggerZone castle, Weather weather)
    {
        castle.ShowRewardFX();
        // This only reports that the island is complete. Nothing is loaded yet.
        castle.LoadNextLevel();
        var standards = castle.Object.Scene!.Roots.Where(sceneObject => sceneObject.Name == CampGear.Standard.Name
            && Vector3.Distance(sceneObject.Transform.Position, castle.Transform.Position) < CaptureRadius);

        // All units take part here, since some have fought or waited far away.
        CastleCaptured.Play(ModelOf(castle), castle.PlayerMainExitPoint!.Position, weather, UnitsNear(castle, float.MaxValue),
            [.. standards], castle.Stars);
        castle.Loop.Timers.AfterUnscaled(CheerSeconds, castle.ShowVictoryUI).EndWith(castle);
    }

    private static MeshRenderer ModelOf(CompleteLevelTriggerZone castle) =>
        castle.LevelView.Object.GetInChildren<MeshRenderer>()!;

    /// <returns>The units near the keep, the hero first. Units that haven't joined him are left out.</returns>
    private static List<SceneObject> UnitsNear(CompleteLevelTriggerZone castle, float radius) =>
    [
        .. from body in Onlookers.Near(castle.Object, radius)
           let unit = body.GetInParents<CharacterView>()!
           where unit.CanBattle
           orderby !unit.IsMainPlayer
           select body,
    ];
}
