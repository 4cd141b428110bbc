/*
 * Fills two parts of the battle display with samples: a heading with its counters, and the button
 * that starts a battle. Their variants are steps that only switch objects on or off, so all values
 * are already in place when a step runs.
 */
using Game.UiViews;

namespace Showcase.Screens;

public sealed class IslandHeading : ScreenExhibit<UiLevelNumberView>
{
    public override IEnumerable<ExhibitStep> Steps()
    {
        yield return new ExhibitStep("Nearly lost", () => View.DefeatTimerRoot.Active = true, 0.3f);
    }

    protected override void Fill(UiLevelNumberView view)
    {
        view.TextLevel.Value = $"{Samples.Text("general_level_enemy")} 3";
        view.TextSoldiers.Value = "7";
        view.TextCoins.Value = "1.2K";
        view.TextNotice.Value = Samples.Text("ui_defeat_soon");
        view.TextDefeatTimer.Value = "120";
        // Hidden at first, so that the step "Nearly lost" has something to reveal.
        view.DefeatTimerRoot.Active = false;
        view.StarsView.Stars[0].Object.Active = true;
    }
}

/// <summary>The button that starts a battle.</summary>
public sealed class BattleOffer : ScreenExhibit<UiBattleActivateView>
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("At the pier", () => Offer(isTravel: true), 0.3f),
    ];

    protected override void Fill(UiBattleActivateView view) => Offer(isTravel: false);

    /// <summary>
    /// Both buttons are set from the same flag, so exactly one is active after each call.
    /// </summary>
    private void Offer(bool isTravel)
    {
        View.ButtonBattleActivateTravel.Object.Active = isTravel;
        View.ButtonBattleActivateBattle.Object.Active = !isTravel;
    }
}
