using Content.Clips;
using Game.Units;
using static Game.Units.UnitAnimations;

namespace Content.Units;

/// <summary>
/// The animations of people, which are controlled by triggers and values. The legs have a layer of their own, so that people
/// can strike, carry and wave while walking.
/// </summary>
public static class FigureAnimator
{
    /// <summary>Layer of the legs and the whole body.</summary>
    public const string Body = "Body";

    /// <summary>Layer of the arms.</summary>
    public const string Hands = "Hands";

    /// <summary>Layer of long tools, which rest on the shoulder while their owner walks.</summary>
    public const string Shoulder = "Shoulder";

    /// <summary>Current speed, from 0 for standing to 1 for running.</summary>
    public const string Speed = BlackBoardNames.CURRENT_NORMALIZED_SPEED;

    /// <summary>Whether the person carries goods.</summary>
    public const string Stack = AnimationHelper.Stack;

    public const string AttackSpeed = AnimationHelper.ATTACK_SPEED_MULTIPLIER;

    public const string Waving = AnimationHelper.Waving;
    public const string Sitting = "sitting";
    public const string Stepping = "stepping";

    /// <summary>Whether the hero is holding up a reward.</summary>
    public const string HoldingUp = "holdingUp";

    /// <summary>Whether there is an enemy nearby.</summary>
    public const string OnGuard = "onGuard";

    // Triggers for a hero who catches or hands out flying goods.
    public const string Catch = "catch";
    public const string HandOut = "handOut";

    // Triggers for the idle animations of a hero.
    public const string Greet = "greet";
    public const string Eat = "eat";
    public const string LookOut = "lookOut";
    public const string Toss = "toss";
    public const string Stretch = "stretch";
    public const string Wipe = "wipe";
    public const string Feed = "feed";
    public const string Jig = "jig";
    public const string Stroke = "stroke";

    /// <summary>Trigger that ends the idle animation of a hero.</summary>
    public const string Busy = "busy";

    /// <param name="attack">The clip that is played by the trigger "attack", for units that always use the same weapon.</param>
    public static StateAnimator Build(Clip attack) =>
    [
        new AnimatorLayer(Body)
        {
            new(Idle, PeopleClips.Idle),
            new(Stance, GuardClips.Stance) { While = OnGuard },
            new(Stepping, PeopleClips.Walk) { While = Stepping },
            new(Walk, PeopleClips.Walk) { While = Condition.Above(Speed, 0.05f) },
            new(Run, PeopleClips.Run) { While = Condition.Above(Speed, 0.6f) },
            new(Victory, PeopleClips.Cheer),
            new(BuffGet, PeopleClips.GetBuff),
            new(Hire, PeopleClips.Salute) { Triggers = [Show] },
            new(Death, BattleClips.Flung) { HoldsLastPose = true, Blend = 0.05f },
        },
        new AnimatorLayer(Shoulder, weight: 0)
        {
            new("down", PeopleClips.Empty),
            new("shouldered", PeopleClips.ShoulderTool) { While = Condition.Above(Speed, 0.05f), Blend = 0.2f },
        },
        new AnimatorLayer(Hands)
        {
            new(Free, PeopleClips.Empty) { Triggers = [AttackStop] },
            new(Guard, attack == BattleClips.Shoot ? GuardClips.AimedBow : GuardClips.RaisedWeapon) { While = OnGuard },
            new(AnimationHelper.Presenting, PeopleClips.Present) { While = AnimationHelper.Presenting },
            new(Carry, PeopleClips.Carry) { While = Stack },
            new(Waving, PeopleClips.Wave) { While = Waving },
            new(HoldingUp, PeopleClips.HoldUp) { While = HoldingUp, Blend = 0.15f },
            new(Catch, PeopleClips.Catch) { Blend = 0.12f },
            new(HandOut, PeopleClips.HandOut) { Blend = 0.12f },
            new(Buy, PeopleClips.Trade) { Triggers = [Sell] },
            new(Jeer, BattleClips.Jeer),
            AttackState(Attack, attack),
            AttackState(Strike, BattleClips.Strike, AttackSword),
            AttackState(Shoot, BattleClips.Shoot, AttackBow),
            AttackState(Chop, PeopleClips.Chop, AttackAxe),
            AttackState(Mine, PeopleClips.Mine, AttackPickaxe),
            AttackState(Shear, PeopleClips.Shear, AttackScissors),
            new(FishCast, PeopleClips.CastLine) { HoldsLastPose = true },
            new(FishWait, PeopleClips.WaitForFish) { HoldsLastPose = true },
            new(FishPull, PeopleClips.PullFish),
        },
        // In a separate layer, since people who are hit would otherwise be interrupted in their own attack.
        new AnimatorLayer("Pain")
        {
            new("well", PeopleClips.Empty) { Triggers = [UnitHighlightOff] },
            new(UnitHighlightOn, PeopleClips.Chosen) { HoldsLastPose = true },
            new(Hit, BattleClips.Hit) { Triggers = [Damage, Startle], Blend = 0.03f },
            new(Marvel, PeopleClips.Marvel),
        },
    ];

    /// <summary>Returns the layers for idle animations, which only heroes have.</summary>
    public static IEnumerable<AnimatorLayer> Leisure() =>
    [
        new AnimatorLayer("Seat")
        {
            new("standing", PeopleClips.Empty),
            new(Sitting, LeisureClips.Sit) { While = Sitting, Blend = 0.3f },
        },
        new AnimatorLayer("Leisure")
        {
            new(Busy, PeopleClips.Empty),
            new(Greet, IdleClips.Greet),
            new(Eat, IdleClips.Eat),
            new(LookOut, IdleClips.LookOut),
            new(Toss, IdleClips.Toss),
            new(Stretch, IdleClips.Stretch),
            new(Wipe, IdleClips.Wipe),
            new(Feed, IdleClips.Feed),
            new(Jig, IdleClips.Jig),
            new(Stroke, IdleClips.Stroke),
        },
    ];

    /// <param name="triggers">The triggers of all weapons that are used like this.</param>
    private static AnimatorState AttackState(string name, Clip clip, params string[] triggers) => new(name, clip)
    {
        Triggers = triggers,
        SpeedBy = AttackSpeed,
        Blend = 0.07f
    };
}
