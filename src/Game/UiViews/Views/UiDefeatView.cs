/*
 * Adds nothing to UiBattleResultBase but a separate type for a defeat.
 */
namespace Game.UiViews.Views;

public sealed class UiDefeatView : UiBattleResultBase;
