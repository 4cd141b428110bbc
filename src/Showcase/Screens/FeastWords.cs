using Game.UiViews;

namespace Showcase.Screens;

/// <summary>The words of the feast. What stands behind them is the level's.</summary>
public sealed class FeastWords : ScreenExhibit<UiFeastView>
{
    protected override void Fill(UiFeastView view)
    {
        view.Title.Value = Samples.Text("feast_castle_title");
        view.Words.Value = Samples.Text("feast_castle_words");
        (view.Castles.Value, view.Stars.Value, view.Buildings.Value, view.Hours.Value) = ("20", "57", "31", "9 h");
    }
}
