using Content.Effects;
using Content.Moments;
using Content.Places;
using Content.Theme;
using Content.Units;
using Game.Battle;
using Game.Units;
using R3;

namespace Content.Outposts;

/// <summary>Stranded soldiers. They cheer when the hero finds them, and attack as soon as he leaves the shore.</summary>
public static class Castaways
{
    /// <summary>Distance between two soldiers, in world units.</summary>
    private const float Spacing = 1.5f;

    /// <summary>Height of the sign above the ground, in world units.</summary>
    private const float SignHeight = 2.6f;

    /// <summary>
    /// Width and depth of the area behind the castaways, in world units. The battle starts when the hero leaves it.
    /// </summary>
    private static readonly Vector2 ShoreSize = new(36, 20);

    /// <param name="soldier">Name of the unit template, such as "SoldierMilitia2".</param>
    public static SceneObject Build(Assets assets, string soldier, int soldierCount)
    {
        var zone = ZoneKinds.Of(UiIcons.People, Tone.Reward, "Castaways' zone");
        var shore = ZoneKinds.Range(ShoreSize.X, ShoreSize.Y, "Castaways' shore");

        // The battle can't start before the hero has found them.
        shore.BoxCollider!.Enabled = false;
        shore.BoxCollider.Center = new Vector3(0, 0, -ShoreSize.Y / 2);

        var soldierObjects = Enumerable.Range(0, soldierCount).Select(number =>
        {
            var unit = assets.Get<Template<CharacterView>>(UnitTemplates.Folder + soldier).Build();
            unit.Transform.LocalPosition = new Vector3((number - (soldierCount - 1) / 2f) * Spacing, 0, 0);
            unit.Transform.LocalEulerAngles = new Vector3(0, 180, 0);

            // Units aren't attacked while they wait.
            unit.SetCanBeAttacked(false);
            return unit.Object;
        });
        var camp = new SceneObject("Castaways")
        {
            Components = { new AutoStartBattleTriggerZone { TriggerZone = shore } },
            Children = { zone.Object.At(0, -2.2f), shore.Object, soldierObjects },
        };

        // The shore is hidden when the battle begins. The castaways join it then, even if the hero hasn't found them.
        shore.OnShow.Subscribe(_ => zone.Show(isVisible: false)).EndWith(zone);
        zone.OnActivateEvent = () =>
        {
            zone.Show(isVisible: false);
            shore.BoxCollider.Enabled = true;
            new Moment(camp).At(0).Show(BattleEffects.Healed, camp.Transform.Position)
                .React(Onlookers.Near(camp, radius: soldierCount * Spacing), UnitAnimations.Victory, spacing: 0.2)
                .Call(() => UpgradeSign.Show(camp.Add(CreateSign(soldierCount))));
        };
        return camp;
    }

    private static SceneObject CreateSign(int soldierCount)
    {
        var sign = UpgradeSign.Make(UiIcons.People, $"+{soldierCount}");
        sign.Transform.LocalPosition = new Vector3(0, SignHeight, 0);
        return sign;
    }
}
