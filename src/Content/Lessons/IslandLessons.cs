using System.Numerics;
using Content.Levels;
using Engine.Scenes;
using Game.Models.Buildings;
using Game.Models.Formation;
using Game.Models.GameZones;
using Game.Models.Tutorial.Steps;
using Game.ObjectComponents.Buildings;

namespace Content.Lessons;

/// <summary>What the player learns in his first battle, on whichever island that is.</summary>
internal static class IslandLessons
{
    /// <param name="muster">Where the battle begins.</param>
    public static void AddTo(LevelBuilder level, StartBattleTriggerZone muster)
    {
        var start = muster.Object.Transform.Position;
        var battle = new TsBattleActivate
        { StepName = "battle", Caption = "lesson_battle", TargetIndicator = muster.TriggerZone.Transform };
        var barrier = new TsDestroyBuilding
        {
            StepName = "barrier", Caption = "lesson_barrier", RequiredSteps = [battle],
            BuildingViewDestroy = Nearest(All<OcBuildingTarget>(), start)?.Get<BuildingView>(),
        };
        LessonBook.AddTo(level.Scene, battle, barrier,
            new TsAttackSquad
            {
                StepName = "attack", Caption = "lesson_attack", RequiredSteps = [barrier], TargetSquad = Nearest(All<Squad>(), start),
            },
            new TsCompleteLevel
            {
                StepName = "capture", RequiredSteps = [battle], CompleteTriggerZone = All<CompleteLevelTriggerZone>().First().TriggerZone!,
            });

        IEnumerable<T> All<T>() where T : SceneComponent =>
            level.Scene.Roots.SelectMany(static root => root.GetAllInChildren<T>(withInactive: true));
    }

    private static T? Nearest<T>(IEnumerable<T> all, Vector3 place) where T : SceneComponent =>
        all.MinBy(one => Vector3.Distance(one.Transform.Position, place));
}
