/*
 * Turns a screen class of the game into an exhibit. CreateContent builds the view from its
 * template, gives the currency balances in it sample amounts and then lets the subclass set the
 * rest in Fill. View is null until CreateContent runs.
 */
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Showcase.Levels;
using Showcase.Widgets;

namespace Showcase.Screens;

/// <summary>Base class for screens of the game. They are shown over the home level and filled with sample data.</summary>
public abstract class ScreenExhibit<T> : UiExhibit where T : UiView
{
    private GameData? _gameData;

    public sealed override string Group => "Screens";

    public override float PictureAfter => 1.2f;

    protected T View { get; private set; } = null!;

    protected GameData GameData => _gameData ??= Samples.GameData;

    public override IEnumerable<ExhibitStep> Steps()
    {
        // Only views of this type get the two steps. A view that isn't built yet fails the test
        // too, so enumerate the steps after CreateContent.
        if (View is not UiViewCanvasGroup window)
            yield break;

        yield return new ExhibitStep("Close", () => window.HideAnimation(), 0.3f);
        yield return new ExhibitStep("Open", () => window.ShowAnimation());
    }

    protected override void Prepare(Scene scene) => new HomeView().Build(scene);

    protected sealed override SceneComponent CreateContent()
    {
        View = Samples.View<T>();
        // Inactive balances are included, so one that a step reveals later is already filled.
        foreach (var balanceView in View.Object.GetAllInChildren<UiCurrenciesShowView>(withInactive: true))
            Samples.FillBalance(balanceView);
        Fill(View);
        return View;
    }

    protected virtual void Fill(T view)
    {
    }
}
