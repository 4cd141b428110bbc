namespace Game.Units;

/// <summary>Names of the animations of people. Each is also the trigger that starts the animation.</summary>
public static class UnitAnimations
{
    // The whole body.
    public const string Idle = "idle";
    public const string Stance = "stance";
    public const string Walk = "walk";
    public const string Run = "run";
    public const string Victory = "victory";
    public const string BuffGet = "buffGet";
    public const string Hire = "hire";
    public const string Death = "death";

    /// <summary>Trigger for units that appear. They salute, as with <see cref="Hire"/>.</summary>
    public const string Show = "show";

    // The arms.
    public const string Free = "free";
    public const string Guard = "guard";
    public const string Carry = "stack";
    public const string Buy = "buy";
    public const string Jeer = "jeer";

    /// <summary>Trigger for sellers. They make the same gesture as with <see cref="Buy"/>.</summary>
    public const string Sell = "sell";

    /// <summary>Attack of units that always use the same weapon.</summary>
    public const string Attack = "attack";

    /// <summary>Trigger that ends an attack.</summary>
    public const string AttackStop = "attackStop";

    public const string Strike = "strike";
    public const string Shoot = "shoot";
    public const string Chop = "chop";
    public const string Mine = "mine";
    public const string Shear = "shear";
    public const string FishCast = "fishCast";
    public const string FishWait = "fishWait";
    public const string FishPull = "fishPull";

    // Triggers for the attacks and the work of units that change their weapon: Attack, and the name of the weapon.
    public const string AttackSword = "attackSword";
    public const string AttackBow = "attackBow";
    public const string AttackAxe = "attackAxe";
    public const string AttackPickaxe = "attackPickaxe";
    public const string AttackScissors = "attackScissors";

    // Reactions, which don't interrupt an attack.
    public const string Hit = "hit";
    public const string Marvel = "marvel";
    public const string UnitHighlightOn = "unitHighlightOn";

    /// <summary>Trigger that ends <see cref="UnitHighlightOn"/>.</summary>
    public const string UnitHighlightOff = "unitHighlightOff";

    /// <summary>Trigger for units that take damage. It plays <see cref="Hit"/>.</summary>
    public const string Damage = "damage";

    /// <summary>Trigger for units that are frightened. It plays <see cref="Hit"/>.</summary>
    public const string Startle = "startle";
}
