using Content.Effects;
using Content.Moments;
using Content.Places;
using Content.Theme;
using Content.Units;
using Game.Battle;
using Game.Units;
using R3;

namespace Content.Outposts;

/// <summary>
/// Soldiers of an earlier voyage. They cheer whoever finds them, and storm ahead as soon as he goes past them.
/// </summary>
public static class Castaways
{
    private const float Gap = 1.5f;

    /// <summary>Over their heads.</summary>
    private const float Above = 2.6f;

    /// <summary>Width and depth of the shore behind them, where he may look round and prepare.</summary>
    private static readonly Vector2 Shore = new(36, 20);

    /// <param name="soldier">A kind of unit: "SoldierMilitia2".</param>
    public static SceneObject Build(Assets assets, string soldier, int men)
    {
        var zone = ZoneKinds.Of(Signs.People, Tone.Reward, "Castaways' zone");
        var shore = ZoneKinds.Range(Shore.X, Shore.Y, "Castaways' shore");
        // Nobody waits for him before he has found them.
        (shore.BoxCollider!.Enabled, shore.BoxCollider.Center) = (false, new Vector3(0, 0, -Shore.Y / 2));
        var people = Enumerable.Range(0, men).Select(number =>
        {
            var man = assets.Get<Template<CharacterView>>(UnitTemplates.Folder + soldier).Build();
            man.Transform.LocalPosition = new Vector3((number - (men - 1) / 2f) * Gap, 0, 0);
            man.Transform.LocalEulerAngles = new Vector3(0, 180, 0);
            return man.Object;
        });
        var camp = new SceneObject("Castaways")
        {
            Components = { new AutoStartBattleTriggerZone { TriggerZone = shore } },
            Children = { zone.Object.At(0, -2.2f), shore.Object, people },
        };
        shore.OnShow.Subscribe(_ => zone.Show(false)).EndWith(zone);
        zone.OnActivateEvent = () =>
        {
            zone.Show(false);
            shore.BoxCollider.Enabled = true;
            new Moment(camp).At(0).Show(BattleEffects.Healed, camp.Transform.Position)
                .React(Onlookers.Near(camp, radius: men * Gap), "victory", spacing: 0.2)
                .Call(() => GainSign.Show(camp.Add(Sign(men))));
        };
        return camp;
    }

    private static SceneObject Sign(int men)
    {
        var sign = GainSign.Make(Signs.People, $"+{men}");
        sign.Transform.LocalPosition = new Vector3(0, Above, 0);
        return sign;
    }
}
