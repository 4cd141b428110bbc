/*
 * Keeps the number of workers in the view equal to the sum of ExpectedBots over the creators in
 * production buildings. Initialize has to run before SignalLevelStart, whose handler collects the
 * creators and subscribes to their new workers. The first number appears one frame later; later
 * additions wait for the camera and then animate. On islands the view is hidden and nothing is
 * subscribed.
 */
using Game.App;
using Game.Buildings;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>Shows the number of people who work for the player.</summary>
public interface IPopulationViewHandler
{
    void Initialize(UiSettingsPopulationView view);
}

/// <inheritdoc/>
public sealed class PopulationViewHandler(SignalBus signalBus, ISceneController sceneController,
    IBuildingsProvider buildingsProvider, ICameraHighlightController cameraHighlightController)
    : IPopulationViewHandler
{
    private readonly List<IBotCreator> _workerBuildings = [];
    private UiSettingsPopulationView _view = null!;
    /// <summary>
    /// The sum displayed last. Comparing it with a fresh count tells whether there is anything new
    /// to show.
    /// </summary>
    private int _shownCount;

    public void Initialize(UiSettingsPopulationView view)
    {
        _view = view;
        _view.Object.Active = !sceneController.IsTravelLevel;
        if (!sceneController.IsTravelLevel)
            signalBus.Subscribe<SignalLevelStart>(LevelStart);
    }

    private int CountPeople() => _workerBuildings.Sum(static creator => creator.ExpectedBots);

    private void LevelStart()
    {
        // The handle is disposed when the method ends, so only the creators are kept, in a list of
        // their own.
        using var _ = buildingsProvider.GetProductionBots(out var buildings);
        foreach (var building in buildings)
        {
            var buildingView = building.Building;
            var creators = buildingView.Object.Components.OfType<IBotCreator>().ToArray();
            foreach (var creator in creators)
                creator.OnAddBot.Subscribe(_ => OnWorkerAdded());
            _workerBuildings.AddRange(creators);
            if (creators.Length == 0)
            {
                Log.Error("Subscribe error not found component IBotCreator for building " + buildingView.Object.Name,
                    buildingView);
            }
        }

        // By then, all buildings have created their workers.
        _view.Loop.Timers.NextFrame(Show).EndWith(_view);
    }

    /// <summary>
    /// Animates the number when the camera has presented a new worker. Workers from the saved game are only counted.
    /// </summary>
    private void OnWorkerAdded()
    {
        if (CountPeople() == _shownCount)
            return;

        cameraHighlightController.WaitBuildingHighlightComplete(() =>
            _view.Loop.Timers.AfterUnscaled(1, ShowWithAnimation).EndWith(_view));
    }

    private void ShowWithAnimation()
    {
        // Several workers may arrive during the wait. If 4 is shown and two more make 6, the first
        // callback shows 6 and the second stops here, so the animation plays once.
        if (CountPeople() == _shownCount)
            return;

        Show();
        _view.PlayAnimationPop();
    }

    private void Show()
    {
        _shownCount = CountPeople();
        _view.TextCount.Value = $"{_shownCount}";
    }
}
