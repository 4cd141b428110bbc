/*
 * Differs from UiBattleResultBase only in its type, for a victory.
 */
namespace Game.UiViews.Views;

public sealed class UiVictoryView : UiBattleResultBase;
