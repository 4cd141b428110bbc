using System.Globalization;
using Game.Buildings;
using Game.Harvest;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.Missions;

/// <summary>Find a thing that lies somewhere in the level. Its name there is the key of its name in the texts.</summary>
[Kind(MissionTypes.PickupInteractiveObjectX, To.Text)]
public sealed class MissionPickupInteractiveObjectX(IBuildingsProvider buildingsProvider,
    GiveItemOnDestroySystem giveItemOnDestroySystem, ILocalizationProvider localizationProvider) : CountingMission
{
    public override string GetCaption() =>
        string.Format(CultureInfo.InvariantCulture, CaptionTemplate, localizationProvider.Get(MissionData.ParamX));

    protected override int? ReadRequired() => MissionData.ParamX.Length > 0 ? 1 : null;

    protected override void Begin()
    {
        using var _ = buildingsProvider.GetGiveItemOnDestroy(out var things);
        if (things.FindLast(thing => thing.Transform.Value.Object.Name == MissionData.ParamX) is not { } wanted)
        {
            Add(1);
            return;
        }

        CreateIndicator(wanted.Transform.Value);
        giveItemOnDestroySystem.OnGive.Where(thing => thing == wanted).Subscribe(_ => Add(1)).AddTo(Disposable);
    }
}
