using System.Numerics;
using Content.Effects;
using Content.Moments;
using Content.Places;
using Content.Theme;
using Content.Units;
using Engine.Scenes;
using Engine.Storage;
using Game.Battle;
using Game.Units;

namespace Content.Outposts;

/// <summary>
/// Soldiers of an earlier voyage. They cheer whoever finds them, and line up for his battle when he goes on.
/// </summary>
public static class Castaways
{
    private const float Gap = 1.5f;

    /// <summary>Over their heads.</summary>
    private const float Above = 2.6f;

    /// <param name="soldier">A kind of unit: "SoldierMilitia2".</param>
    public static SceneObject Build(Assets assets, string soldier, int men)
    {
        var zone = ZoneKinds.Of(Signs.People, Tone.Reward, "Castaways' zone");
        var people = Enumerable.Range(0, men).Select(number =>
        {
            var man = assets.Get<Template<CharacterView>>(UnitTemplates.Folder + soldier).Build();
            man.Transform.LocalPosition = new Vector3((number - (men - 1) / 2f) * Gap, 0, 0);
            man.Transform.LocalEulerAngles = new Vector3(0, 180, 0);
            return man.Object;
        });
        var camp = new SceneObject("Castaways")
        {
            Components = { new AutoStartBattleTriggerZone { TriggerZone = zone } },
            Children = { zone.Object.At(0, -2.2f), people },
        };
        zone.OnActivateEvent = () => new Moment(camp).At(0).Show(BattleEffects.Healed, camp.Transform.Position)
            .React(Onlookers.Near(camp, radius: men * Gap), "victory", spacing: 0.2)
            .Call(() => GainSign.Show(camp.Add(Sign(men))));
        zone.OnDeactivateEvent = () => zone.Show(false);
        return camp;
    }

    private static SceneObject Sign(int men)
    {
        var sign = GainSign.Make(Signs.People, $"+{men}");
        sign.Transform.LocalPosition = new Vector3(0, Above, 0);
        return sign;
    }
}
