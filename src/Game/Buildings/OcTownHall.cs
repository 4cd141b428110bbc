namespace Game.Buildings;

/// <summary>Here the player learns technologies.</summary>
public class OcTownHall : OcWindowZoneBase
{
    /// <summary>Fills the list up to <see cref="TargetItemCount"/> with what is still to come.</summary>
    public bool ShowFakeItems { get; init; }

    public int TargetItemCount { get; init; }

    public UiTownHallUpgradeView? UiTownHallUpgradeView { get; init; }

    public override void Init()
    {
        base.Init();
        Entity.AddTownHall(this);
    }
}
