using Game.UiViews;

namespace Showcase.Screens;

/// <summary>The texts of the final celebration. The scene behind them belongs to the level.</summary>
public sealed class CelebrationTexts : ScreenExhibit<UiCelebrationView>
{
    protected override void Fill(UiCelebrationView view)
    {
        view.Title.Value = Samples.Text("feast_castle_title");
        view.Words.Value = Samples.Text("feast_castle_words");
        view.Castles.Value = "20";
        view.Stars.Value = "57";
        view.Buildings.Value = "31";
        view.Hours.Value = "9 h";
    }
}
