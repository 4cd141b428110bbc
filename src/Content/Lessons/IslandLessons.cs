using Content.Levels;
using Game.Battle;
using Game.Buildings;
using Game.Guide;
using Game.Units;

namespace Content.Lessons;

/// <summary>The tutorial of the first battle. It is the same on all islands.</summary>
internal sealed class IslandLessons(LevelBuilder level, StartBattleTriggerZone muster)
{
    private readonly Vector3 _start = muster.Object.Transform.Position;

    public void Add()
    {
        var wall = Nearest<OcBuildingTarget>(static building => !building.IsNonDestructible);
        var battle = new TsBattleActivate
        {
            StepName = "battle",
            Caption = "lesson_battle",
            TargetIndicator = muster.TriggerZone.Transform,
        };
        var barrier = new TsDestroyBuilding
        {
            StepName = "barrier",
            Caption = "lesson_barrier",
            RequiredSteps = [battle],
            BuildingViewDestroy = wall?.Get<BuildingView>(),
        };
        LessonBook.AddTo(level.Scene,
            battle,
            barrier,
            new TsAttackSquad
            {
                StepName = "attack",
                Caption = "lesson_attack",
                RequiredSteps = [battle, barrier],
                // Gives the player time to watch the barrier collapse.
                DelayActivateSeconds = 1.5f,
                TargetSquad = Nearest<Squad>(static _ => true),
            },
            new TsCompleteLevel
            {
                StepName = "capture",
                RequiredSteps = [battle],
            });
    }

    private T? Nearest<T>(Func<T, bool> condition) where T : SceneComponent => All<T>().Where(condition).MinBy(Distance);

    private IEnumerable<T> All<T>() where T : SceneComponent =>
        level.Scene.Roots.SelectMany(static root => root.GetAllInChildren<T>(withInactive: true));

    /// <summary>The position of a squad is that of its units.</summary>
    private float Distance(SceneComponent target) => Vector3.Distance(_start,
        (target is Squad ? target.Object.GetInChildren<CharacterView>(withInactive: true) ?? target : target).Transform.Position);
}
