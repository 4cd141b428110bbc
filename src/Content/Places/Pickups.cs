/*
 * Builds scene objects that are collected by staying within 1.7 units of them for 0.7 seconds.
 * Make assembles what they share: the ring on the ground, the stay timer, the saved destruction,
 * the dust and the twitch of the model. MakeGift and CreateChest call it first and then configure
 * the CollectableObject that it attached, one to give items or skins, the other to drop
 * currencies. The reward therefore hangs on the destruction of the entity, which the stay timer is
 * set up to cause. The factories only return the object, and placing it is up to the caller.
 */
using Content.Clips;
using Content.Effects;
using Content.Models;
using Content.Moments;
using Content.Screens;
using Content.Theme;
using Game.Entities;
using Game.Equipment;
using Game.Harvest;
using Game.Tables;
using Game.Ui;
using Zindle.Animator;
using Zindle.Animator.Nodes;
using Zindle.Events;
using Zindle.Vfx;

namespace Content.Places;

/// <summary>Tools, clothes and chests that the hero picks up. Missions refer to them by name.</summary>
internal static class Pickups
{
    /// <summary>Time that the hero has to stand there, in seconds.</summary>
    private const float PickupSeconds = 0.7f;

    /// <summary>
    /// Has to stay above GleamAnimation: static fields are initialized in the order of the text, so
    /// the gradient would otherwise be built from a default colour.
    /// </summary>
    private static readonly Color GleamColor = Color.Hex("#FFE9A0");

    /// <summary>Lets the object glow brighter and weaker in turn, so that the player notices it.</summary>
    private static readonly ColorPropertyAnimation GleamAnimation = new()
    {
        PropertyName = "Glow",
        Gradient = new()
        {
            { 0, GleamColor.WithAlpha(0.1f) }, { 0.5f, GleamColor.WithAlpha(0.4f), Ease.InOutSine },
            { 1, GleamColor.WithAlpha(0.1f), Ease.InOutSine },
        },
    };

    /// <summary>
    /// The position is relative to the pickup and the angles are in degrees. The enlargement in
    /// MakeGift applies to the tool itself and not to this offset, so a height of 1.5 remains 1.5.
    /// </summary>
    public static SceneObject CreateAxe() => MakeTool("PickupAxe", "Axe_Normal", Props.ChoppingBlock, Gear.Axe[0],
        new Vector3(-0.5f, 1.5f, 0), new Vector3(145, 90, 0));

    public static SceneObject CreatePickaxe() => MakeTool("PickupPickaxe", "Pickaxe_Normal", Props.RubbleHeap, Gear.Pickaxe[0],
        new Vector3(-0.5f, 1.35f, 0), new Vector3(145, 90, 0));

    public static SceneObject CreateScissors() => MakeTool("PickupScissors", "Scissors_Normal", Props.ChoppingBlock,
        Gear.Scissors[0], new Vector3(0, 1.12f, 0), new Vector3(165, 90, 0));

    public static SceneObject CreateFishingRod() => MakeTool("PickupFishingRod", "FishingRod_Normal", Props.ChoppingBlock,
        Gear.Rod[0], new Vector3(0, 0.7f, 0), new Vector3(12, 90, 0));

    /// <summary>A sailor's chest with clothes for the hero. Once taken, it is gone for good.</summary>
    public static SceneObject CreateClothes() => MakeGift("PickupClothes", new() { Skins = [new ItemAmount { Name = "Sailor" }] },
        Props.ChestBox, Props.SailorClothes, new Vector3(0, 0.48f, 0), rotation: default);

    /// <summary>Creates a chest that drops its contents. Once opened, it is gone for good.</summary>
    public static SceneObject CreateChest(string name, params CurrencyAmount[] content)
    {
        // The chest is the only model passed, so it is also the last one, which Make lets twitch.
        // The lid is its child and moves along with it.
        var chest = Make(name, new SceneObject("Chest")
        {
            Transform = { LocalEulerAngles = new Vector3(0, 180, 0), LocalScale = new Vector3(1.2f) },
            Components =
            {
                new MeshRenderer(Props.ChestBox), new ParticleEmitter(Particles.Sparkles with { Burst = 0, Rate = 9 }),
            },
            Children = { ChestOpened.CreateLid() },
        });
        var pickup = chest.Get<CollectableObject>()!;
        // This assignment replaces the dust that Make has set as the handler, so a chest bursts
        // instead. The position is read only when the event fires, which makes the burst appear
        // wherever the chest has been placed by then.
        pickup.OnEntityDestroyEvents = () =>
        {
            MomentEffects.ChestBurst.Show(chest.Transform.Position, 1.2f);
            chest.PlaySound("ChestOpen");
        };

        var drop = pickup.DropCurrencyOnDestroy;
        drop.Enabled = true;
        drop.Values = new() { Currencies = content, MaxInDrop = 8, RandomRadius = 0.6f };
        return chest;
    }

    private static SceneObject MakeTool(string name, string item, Mesh baseMesh, Mesh tool, Vector3 position, Vector3 rotation) =>
        MakeGift(name, new() { Items = [new ItemAmount { Name = item, AutoEquip = true, PlayEquipAnimation = true }] },
            baseMesh, tool, position, rotation);

    /// <summary>
    /// Tools come here with items to equip, clothes with a skin; the rest of the setup is the same
    /// for both.
    /// </summary>
    private static SceneObject MakeGift(string name, GiveItemOnDestroyValues content, Mesh baseMesh, Mesh mesh,
        Vector3 position, Vector3 rotation)
    {
        // The order matters: Make animates the last model, so the base has to come first to stay
        // still while the tool twitches.
        var pickup = Make(name, new SceneObject("Bed") { Components = { new MeshRenderer(baseMesh) } },
            new SceneObject("Tool")
            {
                Transform = { LocalPosition = position, LocalEulerAngles = rotation, LocalScale = new Vector3(1.25f) },
                Components =
                {
                    new MeshRenderer(mesh) { Material = Surfaces.Collectable },
                    new ZindleAnimator
                    {
                        Clips = Moves.Always(2, new MaterialPropertyChangeNode { Properties = [GleamAnimation] }),
                    },
                },
            });
        var giveItem = pickup.Get<CollectableObject>()!.GiveItemOnDestroy;
        giveItem.Enabled = true;
        giveItem.Values = content;
        return pickup;
    }

    /// <summary>
    /// Expects at least one model, since the last one is looked up by index. The name serves both
    /// as the name of the object and as its MapGuid, so two pickups must not share one.
    /// </summary>
    private static SceneObject Make(string name, params SceneObject[] models)
    {
        var ring = new Ring();
        var board = WorldSigns.Mark(2.3f).With(ring);
        var model = models[^1].Transform;
        // Remembered before any twitch, as the size to which Punch returns: 1.25 for gifts, 1.2
        // for chests.
        var scale = model.LocalScale;

        // Each event cancels the other while it is delayed. Otherwise the object would twitch while the hero walks along the
        // edge.
        var reactions = new ZDelayedEventsBehavior
        {
            Events =
            [
                new("near", 0.1f, () => Punch(0.15f)),
                new("far", 0.1f, () => Punch(-0.1f)),
            ],
        };
        // The callbacks go through the delayed events instead of calling Punch directly, as only
        // these can cancel each other.
        var view = new DestroyWhenPlayerStayTimeCv
        {
            ProgressView = ring,
            OnPlayerNearby = () => reactions.Invoke("near"),
            OnPlayerFar = () => reactions.Invoke("far"),
        };

        var guid = new MapGuid(name);
        var pickup = new CollectableObject();
        var dust = new ZVfxPlayBehavior { Template = WorldEffects.PickedUp };
        // The default reaction to being taken. A caller that assigns its own handler afterwards
        // loses the dust unless it plays it too.
        pickup.OnEntityDestroyEvents = dust.Play;
        pickup.SaveDestroyedMapGuid.Enabled = true;
        // The same instance is also added as a component below, so the object and its saved record
        // carry one identity.
        pickup.SaveDestroyedMapGuid.Values.MapGuid = guid;

        pickup.DestroyWhenPlayerStayTime.Enabled = true;
        pickup.DestroyWhenPlayerStayTime.Values = new()
        {
            TriggerRadius = 1.7f,
            TimeoutS = PickupSeconds,
            View = view,
        };

        var pickupObject = new SceneObject(name)
        {
            Components = { pickup, guid, view, reactions, dust, new NavigationObstacle { Radius = 0.35f } },
            Children = { board.Object },
        };
        foreach (var part in models)
            pickupObject.Children.Add(part);
        return pickupObject;

        void Punch(float amount)
        {
            // If the last animation hasn't ended, the object would otherwise keep the size that it has now.
            model.KillTweens();
            // Comes after the tweens are stopped, as a running one could overwrite the size again,
            // and before the new punch, which thus starts from the full size.
            model.LocalScale = scale;
            model.PunchScale(amount, 0.4f);
        }
    }

    /// <summary>Progress ring that fills while the hero stands still.</summary>
    private sealed class Ring : SceneComponent, IProgressView
    {
        private readonly Image _progressImage = WorldSigns.Clock(170, Tone.Buy);

        /// <summary>
        /// Starts hidden, so that no empty ring lies on the ground until IsVisible is set through
        /// the view.
        /// </summary>
        public Ring() => this.Sized(170, 170).With(_progressImage).Hidden();

        public bool IsVisible
        {
            get => Object.Active;
            set => Object.Active = value;
        }

        /// <summary>
        /// Passed straight to the fill of the image, without smoothing or a limit here.
        /// </summary>
        public float Progress
        {
            get => _progressImage.Fill;
            set => _progressImage.Fill = value;
        }
    }
}
