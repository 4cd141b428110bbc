namespace Game.Buildings;

/// <summary>The building in which the player researches technologies.</summary>
public class OcTownHall : OcWindowZoneBase
{
    /// <summary>Whether the list is filled up to <see cref="TargetItemCount"/> with placeholders for future entries.</summary>
    public bool ShowFakeItems { get; init; }

    public int TargetItemCount { get; init; }

    public UiTownHallUpgradeView? UiTownHallUpgradeView { get; init; }

    public override void Init() => Entity.AddTownHall(this);
}
