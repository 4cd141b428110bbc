using Game.UiViews;

namespace Showcase.Screens;

/// <summary>The texts of the feast. The scene behind them belongs to the level.</summary>
public sealed class FeastWords : ScreenExhibit<UiCelebrationView>
{
    protected override void Fill(UiCelebrationView view)
    {
        view.Title.Value = Samples.Text("feast_castle_title");
        view.Words.Value = Samples.Text("feast_castle_words");
        (view.Castles.Value, view.Stars.Value, view.Buildings.Value, view.Hours.Value) = ("20", "57", "31", "9 h");
    }
}
