namespace Game.UiViews;

public sealed class UiDefeatView : UiBattleResultBase;
