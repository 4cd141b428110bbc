/*
 * Waits until one particular object of the level gives its item. The object is searched by name
 * once at the start, and the giving system then reports the pickup.
 */
using System.Globalization;
using Game.Buildings;
using Game.Harvest;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.Missions;

/// <summary>A mission to pick up an object in the level. The name of the scene object is also its text key.</summary>
[Kind(MissionTypes.PickupInteractiveObjectX, ReferenceKind.Text)]
public sealed class MissionPickupInteractiveObjectX(IBuildingsProvider buildingsProvider,
    GiveItemOnDestroySystem giveItemOnDestroySystem, ILocalizationProvider localizationProvider) : CountingMission
{
    public override string GetCaption() =>
        string.Format(CultureInfo.InvariantCulture, CaptionTemplate, localizationProvider.Get(MissionData.ParamX));

    /// <summary>
    /// One pickup is enough; an empty name gives null instead of a count.
    /// </summary>
    protected override int? ReadRequired() => MissionData.ParamX.Length > 0 ? 1 : null;

    protected override void Begin()
    {
        using var _ = buildingsProvider.GetGiveItemOnDestroy(out var items);
        if (items.FindLast(item => item.Transform.Value.Object.Name == MissionData.ParamX) is not { } target)
        {
            // An object that isn't listed counts as picked up, since no event for it could be
            // awaited.
            AddToCount(1);
            return;
        }

        CreateIndicator(target.Transform.Value);
        // Compares the item itself, not its name, so a namesake doesn't count.
        giveItemOnDestroySystem.OnGive.Where(item => item == target).Subscribe(_ => AddToCount(1)).AddTo(Disposable);
    }
}
