/*
 * Builds the guided steps of the first battle from what stands in the scene and passes them to
 * LessonBook, which adds them to it. Targets are looked up once, when Add runs, so buildings and
 * squads must be in the scene by then. RequiredSteps sets the order: barrier and capture depend on
 * the battle step, and attack depends on both battle and barrier.
 */
using Content.Levels;
using Game.Battle;
using Game.Buildings;
using Game.Guide;
using Game.Units;

namespace Content.Lessons;

/// <summary>The tutorial of the first battle. It is the same on all islands.</summary>
internal sealed class IslandLessons(LevelBuilder level, StartBattleTriggerZone muster)
{
    private readonly Vector3 _startPosition = muster.Object.Transform.Position;

    public void Add()
    {
        // Null if no building can be destroyed; the barrier step is still added, without a
        // building.
        var barrierTarget = Nearest<OcBuildingTarget>(static building => !building.IsNonDestructible);
        var battleLesson = new TsBattleActivate
        {
            StepName = "battle",
            Caption = "lesson_battle",
            TargetIndicator = muster.TriggerZone.Transform,
        };
        var barrierLesson = new TsDestroyBuilding
        {
            StepName = "barrier",
            Caption = "lesson_barrier",
            RequiredSteps = [battleLesson],
            BuildingViewDestroy = barrierTarget?.Get<BuildingView>(),
        };

        LessonBook.AddTo(level.Scene,
            battleLesson,
            barrierLesson,
            new TsAttackSquad
            {
                StepName = "attack",
                Caption = "lesson_attack",
                RequiredSteps = [battleLesson, barrierLesson],
                // Gives the player time to watch the barrier collapse.
                DelayActivateSeconds = 1.5f,
                TargetSquad = Nearest<Squad>(static _ => true),
            },
            new TsCompleteLevel
            {
                StepName = "capture",
                RequiredSteps = [battleLesson],
            });
    }

    private T? Nearest<T>(Func<T, bool> condition) where T : SceneComponent => All<T>().Where(condition).MinBy(Distance);

    /// <summary>
    /// Inactive objects count too, so a target that is still switched off can be chosen.
    /// </summary>
    private IEnumerable<T> All<T>() where T : SceneComponent =>
        level.Scene.Roots.SelectMany(static root => root.GetAllInChildren<T>(withInactive: true));

    private float Distance(SceneComponent target)
    {
        // The position of a squad is that of its units.
        var unit = target is Squad ? target.Object.GetInChildren<CharacterView>(withInactive: true) : null;
        // A squad without units is measured from its own transform.
        return Vector3.Distance(_startPosition, (unit ?? target).Transform.Position);
    }
}
