/*
 * Builds the map with MapBuilder and puts the castles into the states of a game in progress. Each
 * state follows from comparing a castle's index with NextCastle. The steps scroll to a castle or
 * show the victory at the next one, and they rely on the list that Fill has stored.
 */
using Game.UiViews;

namespace Showcase.Screens;

/// <summary>The map after six castles were captured.</summary>
public sealed class CastleMap : ScreenExhibit<UiMap2DView>
{
    /// <summary>Index of the castle that is attacked next.</summary>
    private const int NextCastle = 6;

    private List<UiMapCastleView> _castles = [];

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("The hard round", () => LookAt(12)),
        new("The end of the world", () => LookAt(_castles.Count - 1)),
        new("Victory", Win),
    ];

    protected override void Fill(UiMap2DView view)
    {
        _castles = new MapBuilder(GameData, GameLoop.Current.Module<Assets>()).Build(view);
        for (var i = 0; i < _castles.Count; i++)
        {
            var castle = _castles[i];
            castle.SetState(GetState(i));
            castle.CastleVisual.RootFxDone.Active = false;
            castle.UiMapAttackView.Object.Active = i == NextCastle;
            castle.UiStarsView.Object.Active = i < NextCastle;
            // The number of stars repeats with the index: castle 0 has one, castle 1 two, castle 2
            // three and castle 3 one again.
            for (var star = 0; star < 3; star++)
                castle.UiStarsView.Stars[star].Object.Active = star <= i % 3;
        }

        view.MessageBox.Object.Active = false;
        view.Moor(_castles[NextCastle]);
        // Scrolls one frame later, not while the view is still being filled.
        GameLoop.Current.Timers.NextFrame(() => LookAt(NextCastle));
    }

    private static ECastleState GetState(int castle) => castle switch
    {
        < NextCastle => ECastleState.Done,
        NextCastle => ECastleState.Next,
        _ => ECastleState.Locked,
    };

    /// <summary>
    /// Changes only the castle at index 6. The one at index 7 stays locked, because the states
    /// aren't computed again.
    /// </summary>
    private void Win()
    {
        View.MessageBox.Object.Active = true;
        View.TextMessage.Value = Samples.Text("ui_battle_won");
        _castles[NextCastle].UiMapAttackView.Object.Active = false;
        _castles[NextCastle].SetState(ECastleState.Done, isAnimated: true, isLarge: true);
        _castles[NextCastle].CastleVisual.RootFxDone.Active = true;
    }

    /// <summary>
    /// The index must lie within the list, so the step for index 12 needs at least 13 castles.
    /// </summary>
    private void LookAt(int castle) => View.ScrollRect.ScrollToCenter(_castles[castle].RectOf());
}
