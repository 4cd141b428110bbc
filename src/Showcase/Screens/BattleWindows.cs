/*
 * Runs battle windows with their real presenters and replaces the game systems behind them with
 * fakes where needed. A fake answers for a named member with a fixed value, a function or a
 * Subject, and the exhibit sends events into the subjects to make the presenter react. Bind
 * registers the fakes and Open sends the first event. A Subject doesn't replay what it sent, so
 * the presenter must have subscribed before Open is called.
 */
using Game.Battle;
using Game.Buildings;
using Game.UiViews;
using R3;
using Support;

namespace Showcase.Screens;

/// <summary>Offers to heal the hero during a battle.</summary>
public sealed class RescueWindow : PresenterExhibit<UiBattleResultLose, UiBattleResultLosePresenter>
{
    /// <summary>
    /// Healing clicks the view's own button, so the reaction to a click is tried as well; the
    /// second step asks the presenter to show the window again.
    /// </summary>
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Heal", () => View.ButtonRestoreHp.Click()),
        new("Open", () => Presenter.ShowWithAnimation()),
    ];
}

public sealed class WonWindow : PresenterExhibit<UiBattleResultWin, UiBattleResultWinPresenter>
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Close", () => View.ButtonClose.Click()),
        new("Open", () => Presenter.ShowWithAnimation()),
    ];
}

/// <summary>Offers a free shot of the ballista. The offer is hidden while another window is open.</summary>
public sealed class FreeShotOffer : PresenterExhibit<UiBallistaButtonFancyView, UiBallistaButtonFancyViewPresenter>
{
    /// <summary>
    /// The events of the faked ballista system. They are sent with a null entity, so a subscriber
    /// that read the entity would fail here.
    /// </summary>
    private readonly Subject<GameEntity> _onActivate = new();
    private readonly Subject<GameEntity> _onAttackStart = new();
    private readonly Subject<GameEntity> _onAttackComplete = new();

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Shoot", () => _onAttackStart.OnNext(null!)),
        new("All bolts are gone", () => _onAttackComplete.OnNext(null!)),
    ];

    protected override void Bind(Container services)
    {
        GameData.ballistaPromoButtonDelay = 0.1f;
        services.Bind(Fake.For<IBallistaAddedReactiveSystem>(
            (nameof(IBallistaAddedReactiveSystem.OnBallistaActivateOnMap), _onActivate),
            (nameof(IBallistaAddedReactiveSystem.OnAttackStart), _onAttackStart),
            (nameof(IBallistaAddedReactiveSystem.OnAttackComplete), _onAttackComplete)));
        services.Bind<UiHintsView>();
        services.Bind<UiBattleActivateView>();
        services.Bind<UiSchemeBallistaFancySkipped>();
    }

    /// <summary>
    /// The offer is brought up by the activation event, which no step repeats.
    /// </summary>
    protected override void Open() => _onActivate.OnNext(null!);
}

/// <summary>
/// Three barracks, one of which can't train more soldiers. The hero has just come to the area where the soldiers assemble.
/// </summary>
public sealed class SquadOrders : PresenterExhibit<UiSquadSelectView, UiSquadSelectViewPresenter>
{
    private readonly Subject<GameEntity> _onEnter = new();
    private readonly Subject<GameEntity> _onLeave = new();
    /// <summary>
    /// The same area is given to the first barracks in CreateBuildings, and its entity goes out
    /// with the enter and leave events, which ties those events to that building.
    /// </summary>
    private readonly OcProduce _area = new() { SquadFormationRoot = new SceneObject("Squads") };

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Order", () => View.CollectionCharacterSelectItem.GetItems()[0].ButtonSelect.Click()),
        new("Leave", () => _onLeave.OnNext(_area.Entity)),
        new("Come back", Open),
    ];

    /// <summary>
    /// The step "Come back" calls this too, and so sends the same entity again after "Leave".
    /// </summary>
    protected override void Open() => _onEnter.OnNext(_area.Entity);

    protected override void Bind(Container services)
    {
        services.Bind(Fake.For<IProduceZoneAddedReactiveSystem>(
            (nameof(IProduceZoneAddedReactiveSystem.OnActivateZone), _onEnter),
            (nameof(IProduceZoneAddedReactiveSystem.OnDeactivateZone), _onLeave)));
        // Readiness and progress are constants, so production stays at 0.6. Check is a function of
        // the barracks and passes below level 3: of the levels 2, 1 and 3 in CreateBuildings, only
        // the last is refused.
        services.Bind(Fake.For<IProductionCharacterExecuteSystem>(
            (nameof(IProductionCharacterExecuteSystem.ReadyForProduction), true),
            (nameof(IProductionCharacterExecuteSystem.GetProgress), 0.6f),
            (nameof(IProductionCharacterExecuteSystem.Check),
                (GameEntity barracks) => barracks.Building.Level < 3)));
    }

    protected override IEnumerable<BuildingView> CreateBuildings() =>
    [
        CreateBuilding("BuildingBarracks1", 2, SampleSoldiers.CreateBarracks(GameData, "SoldierMilitia"), _area),
        CreateBuilding("BuildingBarracks2", 1, SampleSoldiers.CreateBarracks(GameData, "SoldierArcher")),
        CreateBuilding("BuildingBarracks3", 3, SampleSoldiers.CreateBarracks(GameData, "SoldierKnight")),
    ];
}
