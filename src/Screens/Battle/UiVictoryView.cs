/*
 * Gives the victory window a view type of its own, without additional members.
 */
namespace Game.UiViews;

public sealed class UiVictoryView : UiBattleResultBase;
