using System.Numerics;
using Content.Levels;
using Engine.Scenes;
using Game.Models.Buildings;
using Game.Models.Character;
using Game.Models.Formation;
using Game.Models.GameZones;
using Game.Models.Tutorial;
using Game.Models.Tutorial.Steps;
using Game.ObjectComponents.Buildings;

namespace Content.Lessons;

/// <summary>
/// What the player learns in his first battle, and on every island an arrow to the next thing that stands between him and
/// the castle.
/// </summary>
internal sealed class IslandLessons(LevelBuilder level, StartBattleTriggerZone muster)
{
    private readonly Vector3 _start = muster.Object.Transform.Position;

    public void Add()
    {
        var (squads, buildings) = (InOrder<Squad>(), InOrder<OcBuildingTarget>());
        var battle = new TsBattleActivate
        {
            StepName = "battle", Caption = "lesson_battle", TargetIndicator = muster.TriggerZone.Transform,
        };
        var barrier = new TsDestroyBuilding
        {
            StepName = "barrier", Caption = "lesson_barrier", RequiredSteps = [battle],
            BuildingViewDestroy = buildings.FirstOrDefault()?.Get<BuildingView>(),
        };
        LessonBook.AddTo(level.Scene,
        [
            .. Way(squads, buildings),
            battle,
            barrier,
            new TsAttackSquad
            {
                StepName = "attack", Caption = "lesson_attack", RequiredSteps = [barrier], TargetSquad = squads.FirstOrDefault(),
            },
            new TsCompleteLevel
            {
                StepName = "capture", RequiredSteps = [battle],
                CompleteTriggerZone = All<CompleteLevelTriggerZone>().First().TriggerZone!,
            },
        ]);
    }

    /// <summary>One after the other, as they come on the way.</summary>
    private IEnumerable<TutorialStep> Way(IEnumerable<Squad> squads, IEnumerable<OcBuildingTarget> buildings)
    {
        TutorialStep last = new TsBattleActivate
        {
            StepName = "way to battle", IsSignpost = true, TargetIndicator = muster.TriggerZone.Transform,
        };
        yield return last;
        var number = 0;
        foreach (var target in squads.Concat<SceneComponent>(buildings).OrderBy(Distance))
        {
            var name = $"way {++number}";
            yield return last = target is Squad squad
                ? new TsAttackSquad { StepName = name, IsSignpost = true, RequiredSteps = [last], TargetSquad = squad }
                : new TsDestroyBuilding
                {
                    StepName = name, IsSignpost = true, RequiredSteps = [last], BuildingViewDestroy = target.Get<BuildingView>(),
                };
        }
    }

    private List<T> InOrder<T>() where T : SceneComponent => [.. All<T>().OrderBy(Distance)];

    private IEnumerable<T> All<T>() where T : SceneComponent =>
        level.Scene.Roots.SelectMany(static root => root.GetAllInChildren<T>(withInactive: true));

    /// <summary>A squad is where its men are.</summary>
    private float Distance(SceneComponent target) => Vector3.Distance(_start,
        (target is Squad ? target.Object.GetInChildren<CharacterView>(withInactive: true) ?? target : target).Transform.Position);
}
