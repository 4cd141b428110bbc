using Game.Ui;

namespace Game.Rewards;

/// <summary>Shows which goods the porter carries and what is made of them.</summary>
public sealed class UiRewardedCastlebotInfoView : UiView
{
    private PartSwitch? _switch;

    public Image IconResourceSource { get; set; } = null!;

    public Image IconResourceTarget { get; set; } = null!;

    private PartSwitch Switch => _switch ??= new PartSwitch(Object);

    public void ShowAnimated(bool isVisible) => Switch.Set(isVisible);
}
