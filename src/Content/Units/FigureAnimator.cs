using Content.Clips;

namespace Content.Units;

/// <summary>
/// What people do, as triggers and values that the game sets. The legs belong to the first layer, so that one can
/// strike, carry and wave while walking.
/// </summary>
public static class FigureAnimator
{
    /// <summary>Names of layers.</summary>
    public const string Body = "Body", Hands = "Hands";

    /// <summary>0 stands, 1 runs.</summary>
    public const string Speed = "CurrentNormalizedSpeed";

    /// <summary>Carries a stack.</summary>
    public const string Stack = "Stack";

    public const string AttackSpeed = "AttackSpeedMultiplier";

    public const string Waving = "waving", Sitting = "sitting", Stepping = "stepping";

    /// <summary>Shows all the world what he has won.</summary>
    public const string HoldingUp = "holdingUp";

    /// <summary>There is somebody to fight.</summary>
    public const string OnGuard = "onGuard";

    /// <summary>What a hero does with goods that fly.</summary>
    public const string Catch = "catch", HandOut = "handOut";

    /// <summary>Pastimes of a hero, and what ends them.</summary>
    public const string Greet = "greet", Eat = "eat", LookOut = "lookOut", Toss = "toss", Stretch = "stretch", Busy = "busy",
        Wipe = "wipe", Feed = "feed", Jig = "jig", Stroke = "stroke";

    /// <param name="attack">What the trigger "attack" looks like, for units that always use the same weapon.</param>
    public static StateAnimator Build(Clip attack) =>
    [
        new AnimatorLayer(Body)
        {
            new("idle", PeopleClips.Idle),
            new("stance", GuardClips.Stance) { While = OnGuard },
            new(Stepping, PeopleClips.Walk) { While = Stepping },
            new("walk", PeopleClips.Walk) { While = Condition.Above(Speed, 0.05f) },
            new("run", PeopleClips.Run) { While = Condition.Above(Speed, 0.6f) },
            new("victory", PeopleClips.Cheer),
            new("buffGet", PeopleClips.GetBuff),
            new("hire", PeopleClips.Salute) { Triggers = ["show"] },
            new("death", BattleClips.Flung) { Stays = true, Blend = 0.05f },
        },
        new AnimatorLayer(Hands)
        {
            new("free", PeopleClips.Free) { Triggers = ["attackStop"] },
            new("guard", attack == BattleClips.Shoot ? GuardClips.Aimed : GuardClips.Raised) { While = OnGuard },
            new("present", PeopleClips.Present) { While = "present" },
            new("stack", PeopleClips.Carry) { While = Stack },
            new(Waving, PeopleClips.Wave) { While = Waving },
            new(HoldingUp, PeopleClips.HoldUp) { While = HoldingUp, Blend = 0.15f },
            new(Catch, PeopleClips.Catch) { Blend = 0.12f },
            new(HandOut, PeopleClips.HandOut) { Blend = 0.12f },
            new("buy", PeopleClips.Trade) { Triggers = ["sell"] },
            new("jeer", BattleClips.Jeer),
            Blow("attack", attack),
            Blow("strike", BattleClips.Strike, "attackSword"),
            Blow("shoot", BattleClips.Shoot, "attackBow"),
            Blow("chop", PeopleClips.Chop, "attackAxe"),
            Blow("mine", PeopleClips.Mine, "attackPickaxe"),
            Blow("shear", PeopleClips.Shear, "attackScissors"),
            new("fishCast", PeopleClips.CastLine) { Stays = true },
            new("fishWait", PeopleClips.WaitForFish) { Stays = true },
            new("fishPull", PeopleClips.PullFish),
        },
        // Apart from the hands, or blows would keep each other from landing.
        new AnimatorLayer("Pain")
        {
            new("well", PeopleClips.Free) { Triggers = ["unitHighlightOff"] },
            new("unitHighlightOn", PeopleClips.Chosen) { Stays = true },
            new("hit", BattleClips.Hit) { Triggers = ["damage", "startle"], Blend = 0.03f },
            new("marvel", PeopleClips.Marvel),
        },
    ];

    /// <summary>What only heroes find time for.</summary>
    public static IEnumerable<AnimatorLayer> Leisure() =>
    [
        new AnimatorLayer("Seat")
        {
            new("standing", PeopleClips.Free),
            new(Sitting, LeisureClips.Sit) { While = Sitting, Blend = 0.3f },
        },
        new AnimatorLayer("Leisure")
        {
            new(Busy, PeopleClips.Free),
            new(Greet, PastimeClips.Greet),
            new(Eat, PastimeClips.Eat),
            new(LookOut, PastimeClips.LookOut),
            new(Toss, PastimeClips.Toss),
            new(Stretch, PastimeClips.Stretch),
            new(Wipe, PastimeClips.Wipe),
            new(Feed, PastimeClips.Feed),
            new(Jig, PastimeClips.Jig),
            new(Stroke, PastimeClips.Stroke),
        },
    ];

    /// <param name="triggers">Those of the weapons that are swung like this.</param>
    private static AnimatorState Blow(string name, Clip clip, params string[] triggers) => new(name, clip)
    {
        Triggers = triggers,
        SpeedBy = AttackSpeed,
        Blend = 0.07f
    };
}
